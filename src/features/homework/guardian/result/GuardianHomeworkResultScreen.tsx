import BookOpen from 'lucide-react-native/icons/book-open';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FailedLoad } from '@/components/FailedLoad';
import { HeaderSummary } from '@/components/HeaderSummary';
import { LoadingView } from '@/components/LoadingView';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useChildLoad } from '@/core/account/useChildLoad';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { RefreshControl } from '@/platform/RefreshControl';
import type { ScreenProps } from '@/routing/defineRoutes';
import { GuardianColors, Spacing, styleFactory, useTheme } from '@/theme';
import type { HomeworkParams } from '../../routes';
import { guardianHomeworkService } from '../guardianHomeworkService';
import { HomeworkResult } from './HomeworkResult';

const COLOR = GuardianColors.headerBackground;

/** How a child did on one homework. In English in every language. */
export function GuardianHomeworkResultScreen({ route }: ScreenProps<HomeworkParams, 'GuardianHomeworkResult'>) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const { bottom } = useSafeAreaInsets();
  const { homeworkId, studentId } = route.params ?? {};
  const load = useChildLoad({ studentId, subject: homeworkId }, (child) =>
    guardianHomeworkService.getHomeworkResultDetail(child.id, homeworkId ?? ''),
  );
  const { data: result, status } = load;

  if (!result || status === 'loading') {
    return (
      <Screen>
        <ScreenHeader title="Homework Result" subtitle={load.child?.name} backgroundColor={COLOR} />
        {status === 'loading' ? (
          <LoadingView color={COLOR} />
        ) : (
          <FailedLoad text={t('homework.results.loadError')} load={load} />
        )}
      </Screen>
    );
  }
  const { title, subject, class: className } = result.homework;
  return (
    <Screen>
      <ScreenHeader title="Homework Result" subtitle={load.child?.name} backgroundColor={COLOR}>
        <HeaderSummary
          Icon={BookOpen}
          color={COLOR}
          title={title}
          detail={[className, subject].filter(Boolean).join(' • ')}
        />
      </ScreenHeader>
      <ScrollView
        contentContainerStyle={[styles.content, { paddingBottom: bottom + Spacing.md }]}
        refreshControl={
          <RefreshControl
            refreshing={status === 'refreshing'}
            onRefresh={load.refresh}
            colors={[COLOR]}
            tintColor={COLOR}
          />
        }
      >
        <HomeworkResult result={result} />
      </ScrollView>
    </Screen>
  );
}

const createStyles = styleFactory(() => ({
  content: { gap: Spacing.md, padding: Spacing.md },
}));
