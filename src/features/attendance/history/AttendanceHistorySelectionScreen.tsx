import ArrowRight from 'lucide-react-native/icons/arrow-right';
import BookOpen from 'lucide-react-native/icons/book-open';
import Users from 'lucide-react-native/icons/users';
import { ScrollView } from 'react-native';
import { FailedLoad } from '@/components/FailedLoad';
import { ListItemCard } from '@/components/ListItemCard';
import { LoadingView } from '@/components/LoadingView';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing, styleFactory, useTheme } from '@/theme';
import { useAttendanceHistorySelection } from './useAttendanceHistorySelection';

/** A teacher chooses between the own lessons and the own class. */
export function AttendanceHistorySelectionScreen() {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const selection = useAttendanceHistorySelection();

  return (
    <Screen>
      <ScreenHeader title={t('academic.attendanceHistory')} backgroundColor={colors.listIconTeal} />
      <ScrollView contentContainerStyle={styles.list}>
        <ListItemCard
          icon={BookOpen}
          title={t('academic.mySubject')}
          subtitle={t('academic.attendanceHistoryDesc')}
          iconColor={colors.listIconTeal}
          iconBgColor={colors.listIconTealBg}
          ArrowIcon={ArrowRight}
          arrowColor={colors.listIconTeal}
          onPress={selection.openOwnHistory}
        />
        {selection.openClassHistory ? (
          <ListItemCard
            icon={Users}
            title={t('academic.classAttendanceHistory')}
            subtitle={t('academic.classAttendanceHistoryDesc')}
            iconColor={colors.utilityPurple}
            iconBgColor={colors.utilityPurpleBg}
            ArrowIcon={ArrowRight}
            arrowColor={colors.utilityPurple}
            onPress={selection.openClassHistory}
          />
        ) : null}
        {selection.isLoading ? <LoadingView color={colors.listIconTeal} /> : null}
        {selection.hasFailed && !selection.isLoading ? <FailedLoad onRetry={selection.reload} /> : null}
      </ScrollView>
    </Screen>
  );
}

const createStyles = styleFactory(() => ({
  list: { padding: Spacing.md },
}));
