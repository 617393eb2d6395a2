import { showFailure } from '@/components/showFailure';
import { showProblems } from '@/components/showProblems';
import { useNameIfLeft } from '@/components/useNameIfLeft';
import { useAfterEarlierSuccess } from '@/core/http/useAfterEarlierSuccess';
import { useSending } from '@/core/http/useSending';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { createHomework, deliveryOf } from './createHomework';
import type { HomeworkFormState } from './useHomeworkForm';

/** Sends a form that is right. `leave` closes it once the school has the homework, and the teacher has read so. */
export function useCreateHomework({ draftKey, draft, check, forget }: HomeworkFormState, leave: () => void) {
  const { t } = useAppTranslation();
  const { isLoading: isSending, send } = useSending(draftKey);
  const nameIfLeft = useNameIfLeft();
  const nameHomework = (text: string) => nameIfLeft(text, draft.title);
  useAfterEarlierSuccess(deliveryOf(draftKey, draft), leave);

  const submit = () => {
    const problems = Object.values(check());
    if (problems.length > 0) return showProblems('homework.form.validation', problems);
    void send(async () => {
      try {
        await createHomework(draftKey, draft);
      } catch (error) {
        return showFailure(error, 'homework.form.createError', nameHomework);
      }
      forget();
      const buttons = [{ text: t('common.ok'), onPress: leave }];
      showAlert(t('common.success'), nameHomework(t('homework.form.createSuccess')), buttons, { cancelable: false });
    });
  };
  return { isSending, submit };
}
