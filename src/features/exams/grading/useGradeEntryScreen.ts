import { StackActions, useNavigation } from '@react-navigation/native';
import { isCancel } from 'axios';
import { useCallback, useEffect, useMemo } from 'react';
import { Keyboard } from 'react-native';
import { reasonOf } from '@/components/showFailure';
import { useNameIfLeft } from '@/components/useNameIfLeft';
import { deliver, noteSent } from '@/core/http/deliver';
import { look } from '@/core/http/look';
import { useAfterEarlierVisit } from '@/core/http/useAfterEarlierVisit';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useSending } from '@/core/http/useSending';
import { isSameId } from '@/core/session/ids';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import type { AlertButton } from '@/platform/alertTypes';
import { examService } from '../examService';
import type { GradeEntryStudent } from '../examTypes';
import type { ExamsParams } from '../routes';
import {
  correctedSince,
  expectSent,
  type GradeEntryRow,
  holdsGrades,
  leftToSend,
  readMaxMarks,
  summarizeGrades,
  toGradeRow,
  toSubmission,
  typeGrade,
  withoutEmptyMarks,
} from './gradeRules';
import { useTypedGrades } from './useTypedGrades';

const isMarked = ({ score }: GradeEntryRow) => score !== undefined;

/** Entering the marks of one class in one subject. */
export function useGradeEntryScreen(sheetKey: string, params: NonNullable<ExamsParams['GradeEntry']>) {
  const { examId = '', classId = '', subjectId = '', hasOtherSubjects, returnToModal } = params;
  const { t } = useAppTranslation();
  const navigation = useNavigation();
  const maxMarks = readMaxMarks(params.maxMarks);
  const sheet = { examId, classId, subjectId: hasOtherSubjects ? subjectId : undefined };
  const { isLoading: isSaving, send } = useSending(sheetKey);
  const [grades, changeGrades] = useTypedGrades(examId, classId, subjectId);

  const getStudents = () => examService.getExamStudents(sheet);
  const getAnew = () => {
    changeGrades(withoutEmptyMarks);
    return getStudents();
  };
  const load = useKeyedLoad(examId && classId ? 'students' : null, getAnew, {
    givesOnlyNewest: true,
    getsOld: false,
  });
  const { data: students, reload } = load;
  // Not while they load: what another visit has asked for may be older than what is typed here.
  useEffect(() => {
    if (students) changeGrades((last) => leftToSend(last, students));
  }, [students, changeGrades]);
  const rows = useMemo(
    () => students?.map((student) => toGradeRow(student, grades[student.id], maxMarks)) ?? [],
    [students, grades, maxMarks],
  );

  // What an earlier visit was still sending when these were loaded.
  useAfterEarlierVisit(sheetKey, () => void reload());

  const changeMarks = useCallback(
    (student: GradeEntryStudent, text: string) => {
      const marks = text.replace(/\D/g, '');
      if (Number(marks) > maxMarks) return;
      changeGrades((last) => {
        // A key that changes nothing, such as a point, must not cost the school's mark its decimals.
        const isSame = toGradeRow(student, last[student.id], maxMarks).marks === marks;
        return isSame ? last : typeGrade(last, student, { marks });
      });
    },
    [maxMarks, changeGrades],
  );
  const changeRemark = (student: GradeEntryStudent, remark: string) =>
    changeGrades((last) => typeGrade(last, student, { remark }));

  const sendGrades = (marked: GradeEntryRow[]) => {
    const submission = toSubmission(classId, marked);
    changeGrades((last) => expectSent(last, marked));
    return deliver({
      key: sheetKey,
      send: () => examService.submitGrades(sheet, submission),
      // New marks take the place of earlier ones: whether those have arrived does not matter.
      isDone: async () => holdsGrades(await examService.getExamStudents(sheet), submission),
    });
  };

  /** What the school has just taken is typed no longer. */
  const takeAsSent = (marked: GradeEntryRow[]) => {
    const taken = marked.map(({ student, score, remark, gradedBy = '' }) => ({
      ...student,
      current_score: score,
      current_remark: remark.trim(),
      graded_by: gradedBy,
    }));
    load.change((last) => last.map((student) => taken.find(({ id }) => isSameId(id, student.id)) ?? student));
    changeGrades((last) => leftToSend(last, taken));
  };

  const leave = () => {
    // By then another screen may have come on top, or this one may have been left.
    if (!navigation.isFocused()) return;
    if (returnToModal) navigation.dispatch(StackActions.popTo('ExamsTests', { examId, classId }));
    else navigation.goBack();
  };

  const nameIfLeft = useNameIfLeft();
  const nameSheet = (text: string) => nameIfLeft(text, params.className, params.subject);

  const submit = () =>
    send(async () => {
      try {
        // Marks that nobody has touched go out as well, but they must not undo what the office has corrected meanwhile.
        const latest = await look(getStudents());
        if (latest) load.change(() => latest);
        const latestRows = latest?.map((student) => toGradeRow(student, grades[student.id], maxMarks)) ?? rows;
        const marked = latestRows.filter((row) => isMarked(row) && (latest || row.typed));
        await sendGrades(marked);
        takeAsSent(marked);
        // Refused as long as other subjects wait for their marks; these marks are safe all the same.
        const completion = examService.completeExam(examId).catch(() => undefined);
        const corrected = correctedSince(rows, latestRows).map(({ student }) => student.name);
        const text = [
          t('screens.gradesSubmittedSuccess'),
          corrected.length > 0 && `${t('screens.gradesCorrected')}\n${corrected.join(', ')}`,
        ];
        const finish = () => {
          // Only now: the list is to show these marks among the others first, see `useRequestedExam`.
          void completion.then(() => noteSent('exams'));
          leave();
        };
        const buttons = [{ text: t('common.ok'), onPress: finish }];
        showAlert(t('screens.successTitle'), nameSheet(text.filter(Boolean).join('\n\n')), buttons, {
          cancelable: false,
        });
      } catch (error) {
        // Nobody is told of an ended session's requests.
        if (isCancel(error)) return;
        showAlert(t('screens.errorTitle'), nameSheet(reasonOf(error) || 'Failed to save grades. Please try again.'));
      }
    });

  const askToSubmit = () => {
    Keyboard.dismiss();
    if (!rows.some(isMarked)) return showAlert(t('screens.errorTitle'), t('screens.noGradesMessage'));
    const buttons: AlertButton[] = [
      { text: t('common.cancel'), style: 'cancel' },
      { text: t('common.confirm'), onPress: () => void submit() },
    ];
    // The second of two quick taps must not close it: its title says that the marks are saved.
    showAlert(t('screens.gradesSavedTitle'), t('screens.saveGradesConfirmation'), buttons, { cancelable: false });
  };

  return {
    load,
    maxMarks,
    rows,
    figures: summarizeGrades(rows, maxMarks),
    changeMarks,
    changeRemark,
    askToSubmit,
    isSaving,
  };
}
