import { useEffect } from 'react';
import { showFailure } from '@/components/showFailure';
import { showProblems } from '@/components/showProblems';
import { useNameIfLeft } from '@/components/useNameIfLeft';
import { useAfterEarlierSuccess } from '@/core/http/useAfterEarlierSuccess';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useSending } from '@/core/http/useSending';
import { classService } from '@/features/classes/classService';
import { subjectService } from '@/features/exams/subjects/subjectService';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import type { ScreenProps } from '@/routing/defineRoutes';
import type { HomeworkParams } from '../../routes';
import { createHomework, deliveryOf } from './createHomework';
import { DRAFT_KEY } from './homeworkDraft';
import { useHomeworkForm } from './useHomeworkForm';

export function useCreateHomeworkScreen({ navigation }: ScreenProps<HomeworkParams, 'CreateHomework'>) {
  const { t } = useAppTranslation();
  const { isLoading: isSending, send } = useSending(DRAFT_KEY);
  // One list can be of use without the other. The picker of one that has not come says so.
  const subjects = useKeyedLoad('subjects', subjectService.getSubjects, { getsOld: false });
  const classes = useKeyedLoad('classes', async () => (await classService.getClasses()).classes, { getsOld: false });
  const form = useHomeworkForm({ subjects: subjects.data, classes: classes.data });
  const hasNothing = subjects.hasFailed && classes.hasFailed;
  useEffect(() => {
    if (hasNothing) showAlert(t('common.error'), t('homework.form.fetchDataError'));
  }, [hasNothing, t]);

  const nameIfLeft = useNameIfLeft();
  const nameHomework = (text: string) => nameIfLeft(text, form.draft.title);

  // By then another screen may have come on top, or this one may have been left.
  const openList = () => navigation.isFocused() && navigation.popTo('TeacherHomework', { initialTab: 'upcoming' });
  useAfterEarlierSuccess(deliveryOf(form.draft), openList);

  const submit = () => {
    const problems = Object.values(form.check());
    if (problems.length > 0) return showProblems('homework.form.validation', problems);
    void send(async () => {
      try {
        await createHomework(form.draft);
      } catch (error) {
        return showFailure(error, 'homework.form.createError', nameHomework);
      }
      form.forget();
      const buttons = [{ text: t('common.ok'), onPress: openList }];
      showAlert(t('common.success'), nameHomework(t('homework.form.createSuccess')), buttons, { cancelable: false });
    });
  };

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
