import { useEffect } from 'react';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { classService } from '@/features/classes/classService';
import { subjectService } from '@/features/exams/subjects/subjectService';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import type { ScreenProps } from '@/routing/defineRoutes';
import type { HomeworkParams } from '../../routes';
import { EMPTY_DRAFT } from './homeworkDraft';
import { useCreateHomework } from './useCreateHomework';
import { useHomeworkForm } from './useHomeworkForm';

export function useCreateHomeworkScreen({ navigation }: ScreenProps<HomeworkParams, 'CreateHomework'>) {
  const { t } = useAppTranslation();
  // One list can be of use without the other. The picker of one that has not come says so.
  const subjects = useKeyedLoad('subjects', subjectService.getSubjects, { getsOld: false });
  const classes = useKeyedLoad('classes', async () => (await classService.getClasses()).classes, { getsOld: false });
  const form = useHomeworkForm('homework/new', EMPTY_DRAFT, { subjects: subjects.data, classes: classes.data });
  const hasNothing = subjects.hasFailed && classes.hasFailed;
  useEffect(() => {
    if (hasNothing) showAlert(t('common.error'), t('homework.form.fetchDataError'));
  }, [hasNothing, t]);

  // By then another screen may have come on top, or this one may have been left.
  const openList = () => navigation.isFocused() && navigation.popTo('TeacherHomework', { initialTab: 'upcoming' });
  const { isSending, submit } = useCreateHomework(form, openList);

  const leave = () => {
    form.forget();
    navigation.goBack();
  };
  const askToCancel = () =>
    showAlert(t('homework.form.cancelTitle'), t('homework.form.cancelMessage'), [
      { text: t('common.no'), style: 'cancel' },
      { text: t('common.yes'), style: 'destructive', onPress: leave },
    ]);

  return {
    form,
    subjects,
    classes,
    isSending,
    isBusy: isSending || subjects.status === 'loading' || classes.status === 'loading',
    submit,
    askToCancel,
  };
}
