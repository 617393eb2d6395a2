import { ScrollView, View } from 'react-native';
import { EmptyPage } from '@/components/EmptyPage';
import { FailedLoad } from '@/components/FailedLoad';
import { LoadingView } from '@/components/LoadingView';
import { Screen } from '@/components/Screen';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing, styleFactory, TeacherColors, useTheme } from '@/theme';
import { CompareIcon } from '../CompareIcon';
import { PublicHeader } from '../PublicHeader';
import { SchoolComparison } from './SchoolComparison';
import { SchoolPickerField } from './SchoolPickerField';
import { useCompareScreen } from './useCompareScreen';

const ACCENT = TeacherColors.headerBackground;

/** Two schools side by side. */
export function CompareScreen() {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const { directory, recentSchools, first, second, chooseFirst, chooseSecond, details } = useCompareScreen();
  const pickers = { load: directory, recentSchools };

  const renderPage = () => {
    if (!directory.data) {
      return directory.status === 'ready' ? (
        <FailedLoad onRetry={directory.reload} />
      ) : (
        <LoadingView color={ACCENT} text={t('public.compare.loadingSchools')} />
      );
    }
    if (!first && !second) {
      return (
        <EmptyPage Icon={CompareIcon} title={t('public.compare.emptyTitle')} text={t('public.compare.emptySubtitle')} />
      );
    }
    if (details.data) return <SchoolComparison schools={details.data} />;
    if (details.status === 'loading') return <LoadingView color={ACCENT} />;
    if (details.hasFailed) return <FailedLoad text={t('public.compare.loadDetailsError')} onRetry={details.reload} />;
    return null;
  };
  return (
    <Screen>
      <PublicHeader title={t('public.compare.title')} showBackButton={false}>
        <View style={styles.sides}>
          <SchoolPickerField
            {...pickers}
            label={t('public.compare.schoolA')}
            placeholder={t('public.compare.selectFirstSchool')}
            chosen={first}
            other={second}
            onChosen={chooseFirst}
          />
          <SchoolPickerField
            {...pickers}
            label={t('public.compare.schoolB')}
            placeholder={t('public.compare.selectSecondSchool')}
            chosen={second}
            other={first}
            onChosen={chooseSecond}
          />
        </View>
      </PublicHeader>
      <ScrollView contentContainerStyle={styles.page}>{renderPage()}</ScrollView>
    </Screen>
  );
}

const createStyles = styleFactory(() => ({
  sides: { flexDirection: 'row', gap: Spacing.sm, marginTop: Spacing.sm },
  page: { flexGrow: 1, padding: Spacing.md },
}));
