import { showFailure } from '@/components/showFailure';
import { useNameIfLeft } from '@/components/useNameIfLeft';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useSending } from '@/core/http/useSending';
import { classService } from '@/features/classes/classService';
import type { ClassSummary } from '@/features/classes/classTypes';
import { subjectService, type TeacherSubject } from '@/features/exams/subjects/subjectService';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import type { ScreenProps } from '@/routing/defineRoutes';
import type { HomeworkParams } from '../../routes';
import { createHomework } from './createHomework';
import { DRAFT_KEY } from './homeworkDraft';
import { useHomeworkForm } from './useHomeworkForm';

type Lists = { subjects: TeacherSubject[]; classes: ClassSummary[] };

/** One list can be of use without the other. What was chosen from an earlier one must go on standing in the form. */
async function getLists(last?: Lists): Promise<Lists> {
  const [subjects, classList] = await Promise.all([
    subjectService.getSubjects().catch(() => null),
    classService.getClasses().catch(() => null),
  ]);
  const lists = {
    subjects: subjects ?? last?.subjects ?? [],
    classes: classList?.classes ?? last?.classes ?? [],
  };
  if (lists.subjects.length + lists.classes.length === 0) throw new Error('There is nothing to choose from');
  return lists;
}

export function useCreateHomeworkScreen({ navigation }: ScreenProps<HomeworkParams, 'CreateHomework'>) {
  const { t } = useAppTranslation();
  const form = useHomeworkForm();
  const { isLoading: isSending, send } = useSending(DRAFT_KEY);
  const lists = useKeyedLoad('lists', getLists, {
    getsOld: false,
    onFailure: () => showAlert(t('common.error'), t('homework.form.fetchDataError')),
  });

  const nameIfLeft = useNameIfLeft();
  const nameHomework = (text: string) => nameIfLeft(text, form.draft.title);

  const submit = () =>
    send(async () => {
      if (!form.check()) {
        return showAlert(t('homework.form.validation.error'), t('homework.form.validation.fixErrors'));
      }
      try {
        await createHomework(form.draft);
      } catch (error) {
        return showFailure(error, 'homework.form.createError', nameHomework);
      }
      form.forget();
      // By then another screen may have come on top, or this one may have been left.
      const openList = () => navigation.isFocused() && navigation.popTo('TeacherHomework', { initialTab: 'upcoming' });
      const buttons = [{ text: t('common.ok'), onPress: openList }];
      showAlert(t('common.success'), nameHomework(t('homework.form.createSuccess')), buttons, { cancelable: false });
    });

  const leave = () => {
    form.forget();
    navigation.goBack();
  };
  const cancel = () =>
    showAlert(t('homework.form.cancelTitle'), t('homework.form.cancelMessage'), [
      { text: t('common.no'), style: 'cancel' },
      { text: t('common.yes'), style: 'destructive', onPress: leave },
    ]);

  return {
    form,
    subjects: lists.data?.subjects ?? [],
    classes: lists.data?.classes ?? [],
    isBusy: isSending || lists.status === 'loading',
    submit,
    cancel,
  };
}
