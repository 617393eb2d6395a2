import { useNavigation } from '@react-navigation/native';
import { isCancel } from 'axios';
import { useCallback, useMemo } from 'react';
import { Keyboard } from 'react-native';
import { noteSent } from '@/core/http/deliver';
import { confirm, dataOf } from '@/core/http/replies';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useSending } from '@/core/http/useSending';
import { isSameId } from '@/core/session/ids';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import type { AlertButton } from '@/platform/alertTypes';
import { examService } from '../examService';
import type { GradeEntryStudent } from '../examTypes';
import type { ExamsParams } from '../routes';
import { rowsOf } from '../rowsOf';
import {
  expectSent,
  type GradeEntryRow,
  leftToSend,
  readMaxMarks,
  summarizeGrades,
  toGradeRow,
  toSubmission,
  typeGrade,
} from './gradeRules';
import { useTypedGrades } from './useTypedGrades';

/** Entering the marks of one class in one subject. */
export function useGradeEntryScreen(params: NonNullable<ExamsParams['GradeEntry']>) {
  const { examId = '', classId = '', subjectId, returnToModal } = params;
  const { t } = useAppTranslation();
  const navigation = useNavigation();
  const maxMarks = readMaxMarks(params.maxMarks);
  const { isLoading: isSaving, send } = useSending();
  const { grades, change, restore, save, dropEmptyMarks, dropSent } = useTypedGrades({ examId, classId, subjectId });

  const load = useKeyedLoad(examId && classId ? 'students' : null, async () => {
    const [reply] = await Promise.all([dataOf(examService.getExamStudents(examId, classId)), restore()]);
    const students = rowsOf(reply.students);
    change((last) => leftToSend(last, students));
    return students;
  });
  const students = load.data;
  const rows = useMemo(
    () => students?.map((student) => toGradeRow(student, grades[student.id], maxMarks)) ?? [],
    [students, grades, maxMarks],
  );

  const changeMarks = useCallback(
    (student: GradeEntryStudent, text: string) => {
      const marks = text.replace(/\D/g, '');
      if (Number(marks) > maxMarks) return;
      change((last) => {
        // A key that changes nothing, such as a point, must not cost the school's mark its decimals.
        const isSame = toGradeRow(student, last[student.id], maxMarks).marks === marks;
        return isSame ? last : typeGrade(last, student, { marks });
      });
    },
    [maxMarks, change],
  );
  const changeRemark = (student: GradeEntryStudent, remark: string) =>
    change((last) => typeGrade(last, student, { remark }));

  const refresh = () => {
    dropEmptyMarks();
    return load.refresh();
  };

  /** The school has these marks now: what is typed from here on is typed over them. */
  const takeAsSent = async (rows: GradeEntryRow[]) => {
    const marked = rows.map(({ student, score, remark, gradedBy }) => ({
      ...student,
      current_score: score,
      current_remark: remark,
      graded_by: gradedBy,
    }));
    load.change((students) => students.map((student) => marked.find(({ id }) => isSameId(id, student.id)) ?? student));
    await dropSent(marked);
  };

  const leave = () => {
    // Only now: the list is to show these marks among the others first, see `useRequestedExam`.
    noteSent('grades');
    // By then another screen may have come on top, or this one may have been left.
    if (!navigation.isFocused()) return;
    if (returnToModal) navigation.navigate('ExamsTests', { examId, classId });
    else navigation.goBack();
  };

  const submit = (marked: GradeEntryRow[]) =>
    send(async () => {
      change((last) => expectSent(last, marked));
      await save();
      try {
        await confirm(examService.submitGrades(examId, toSubmission(classId, marked)));
        await takeAsSent(marked);
        // Refused as long as other subjects wait for their marks; these marks are safe all the same.
        await examService.completeExam(examId).catch((error) => {
          if (isCancel(error)) throw error;
        });
        const buttons = [{ text: t('common.ok'), onPress: leave }];
        showAlert(t('screens.successTitle'), t('screens.gradesSubmittedSuccess'), buttons, { cancelable: false });
      } catch (error) {
        // A lost answer may hide marks that arrived.
        noteSent('grades');
        // Nobody is told of an ended session's requests.
        if (!isCancel(error)) showAlert(t('screens.errorTitle'), 'Failed to save grades. Please try again.');
      }
    });

  const askToSubmit = () => {
    Keyboard.dismiss();
    const marked = rows.filter(({ score }) => score !== null);
    if (marked.length === 0) return showAlert(t('screens.errorTitle'), t('screens.noGradesMessage'));
    const buttons: AlertButton[] = [
      { text: t('common.cancel'), style: 'cancel' },
      { text: t('common.confirm'), onPress: () => void submit(marked) },
    ];
    // The second of two quick taps must not close it: its title says that the marks are saved.
    showAlert(t('screens.gradesSavedTitle'), t('screens.saveGradesConfirmation'), buttons, { cancelable: false });
  };

  return {
    load: { ...load, refresh },
    maxMarks,
    rows,
    figures: summarizeGrades(rows, maxMarks),
    changeMarks,
    changeRemark,
    askToSubmit,
    isSaving,
  };
}
