import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { ScreenProps } from '@/routing/defineRoutes';
import type { HomeworkParams } from '../../routes';
import { ClassResults } from './ClassResults';

export function HomeworkResultsScreen({ route }: ScreenProps<HomeworkParams, 'HomeworkResults'>) {
  const { t } = useAppTranslation();
  return <ClassResults homeworkId={route.params?.homeworkId} title={t('homework.results.title')} />;
}
