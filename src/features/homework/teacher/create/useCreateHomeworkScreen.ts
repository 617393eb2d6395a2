import { showFailure } from '@/components/showFailure';
import { useNameIfLeft } from '@/components/useNameIfLeft';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useSending } from '@/core/http/useSending';
import { classService } from '@/features/classes/classService';
import { subjectService } from '@/features/exams/subjects/subjectService';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import type { ScreenProps } from '@/routing/defineRoutes';
import type { HomeworkParams } from '../../routes';
import { createHomework } from './createHomework';
import { DRAFT_KEY } from './homeworkDraft';
import { useHomeworkForm } from './useHomeworkForm';

/** One list can be of use without the other: whoever lacks one is told so, since its picker would read like "none". */
function useChoices<Data>(key: string, getChoices: () => Promise<Data>, failedKey: string) {
  const { t } = useAppTranslation();
  const load = useKeyedLoad(key, getChoices, {
    getsOld: false,
    onFailure: () =>
      showAlert(t('common.error'), t(failedKey), [
        { text: t('common.cancel'), style: 'cancel' },
        { text: t('common.retry'), onPress: () => void load.reload() },
      ]),
  });
  return load;
}

export function useCreateHomeworkScreen({ navigation }: ScreenProps<HomeworkParams, 'CreateHomework'>) {
  const { t } = useAppTranslation();
  const form = useHomeworkForm();
  const { isLoading: isSending, send } = useSending(DRAFT_KEY);
  const subjects = useChoices('subjects', subjectService.getSubjects, 'homework.form.subjectsFailed');
  const classes = useChoices('classes', classService.getClasses, 'screens.errorLoadingClasses');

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
    subjects: subjects.data ?? [],
    classes: classes.data?.classes ?? [],
    isBusy: isSending || subjects.status === 'loading' || classes.status === 'loading',
    submit,
    cancel,
  };
}
