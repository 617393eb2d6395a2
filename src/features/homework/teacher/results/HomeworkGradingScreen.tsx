import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { ScreenProps } from '@/routing/defineRoutes';
import type { HomeworkParams } from '../../routes';
import { ClassResults } from './ClassResults';

type HomeworkGradingProps = ScreenProps<HomeworkParams, 'HomeworkGrading' | 'GradingScreen' | 'SubmissionsList'>;

/** What has come in of a homework that is marked by hand. No server takes marks from the app. */
export function HomeworkGradingScreen({ route }: HomeworkGradingProps) {
  const { t } = useAppTranslation();
  return (
    <ClassResults
      homeworkId={route.params?.homeworkId}
      title={t('homework.submissions.title')}
      note={t('homework.submissions.readOnly')}
    />
  );
}
