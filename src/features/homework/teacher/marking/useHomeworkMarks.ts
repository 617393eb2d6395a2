import { useCallback } from 'react';
import { useSending } from '@/core/http/useSending';
import type { RecordId } from '@/core/session/types';
import { useDraft } from '@/core/session/useDraft';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import type { ScreenProps } from '@/routing/defineRoutes';
import type { HomeworkParams } from '../../routes';
import { addTyped, isEntered, MAX_MARKS, type PhoneMarks, phoneMarks, toSubmission } from './phoneMarks';
import { useSubmissions } from './useSubmissions';

export type HomeworkMarksProps = ScreenProps<HomeworkParams, 'HomeworkGrading' | 'GradingScreen'>;

const NOTHING: PhoneMarks = {};

/** Marking a homework by hand. What was typed on one of its pages stands on the other, too. */
export function useHomeworkMarks({ route, navigation }: HomeworkMarksProps) {
  const { t } = useAppTranslation();
  const { homeworkId = '' } = route.params ?? {};
  const { load, kept, readAgain } = useSubmissions(homeworkId, 'homework.grading.loadError');
  const sheetKey = `homework/marks/${homeworkId}`;
  const [typed, changeTyped, forgetTyped] = useDraft(sheetKey, NOTHING);
  const { isLoading: isSaving, send } = useSending();
  const marks = addTyped(kept, typed);

  const changeMarks = useCallback(
    (id: RecordId, text: string) => {
      const digits = text.replace(/\D/g, '');
      if (Number(digits) <= MAX_MARKS) changeTyped((last) => addTyped(last, { [id]: { marks: digits } }));
    },
    [changeTyped],
  );
  const changeRemarks = useCallback(
    (id: RecordId, remarks: string) => changeTyped((last) => addTyped(last, { [id]: { remarks } })),
    [changeTyped],
  );

  const leave = () => navigation.isFocused() && navigation.goBack();
  const save = () =>
    send(async () => {
      try {
        await phoneMarks.add(homeworkId, typed);
      } catch {
        return showAlert(t('common.error'), t('homework.grading.saveError'));
      }
      await readAgain();
      forgetTyped();
      showAlert(t('common.success'), t('academicReport.savedOnPhone'), [{ text: t('common.ok'), onPress: leave }]);
    });

  return {
    sheetKey,
    load,
    submissions: load.data?.students.map((student) => toSubmission(student, marks[student.id])) ?? [],
    /** Whether there is anything to save, or to remove from what was saved. */
    hasMarks: [kept, typed].some((some) => Object.values(some).some(isEntered)),
    changeMarks,
    changeRemarks,
    isSaving,
    save,
  };
}
