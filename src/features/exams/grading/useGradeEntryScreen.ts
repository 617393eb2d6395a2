import { useNavigation } from '@react-navigation/native';
import { isCancel } from 'axios';
import { useCallback, useMemo } from 'react';
import { Keyboard } from 'react-native';
import { confirm, dataOf } from '@/core/http/replies';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useSending } from '@/core/http/useSending';
import { isSameId } from '@/core/session/ids';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { examService } from '../examService';
import type { GradeEntryStudent, GradeSubmission } from '../examTypes';
import type { ExamsParams } from '../routes';
import { rowsOf } from '../rowsOf';
import { readMaxMarks, summarizeGrades, toGradeRow, toSubmission, typeGrade } from './gradeRules';
import { useTypedGrades } from './useTypedGrades';

/** Entering the marks of one class in one subject. */
export function useGradeEntryScreen(params: NonNullable<ExamsParams['GradeEntry']>) {
  const { examId = '', classId = '', subjectId, returnToModal } = params;
  const { t } = useAppTranslation();
  const navigation = useNavigation();
  const maxMarks = readMaxMarks(params.maxMarks);
  const { isLoading: isSaving, send } = useSending();
  const { grades, setGrades, restore, save, dropEmptyMarks } = useTypedGrades({ examId, classId, subjectId });

  const load = useKeyedLoad(examId && classId ? 'students' : null, async () => {
    const [{ students }] = await Promise.all([dataOf(examService.getExamStudents(examId, classId)), restore()]);
    return rowsOf(students);
  });
  const students = load.data;
  const rows = useMemo(
    () => students?.map((student) => toGradeRow(student, grades[student.id], maxMarks)) ?? [],
    [students, grades, maxMarks],
  );

  const changeMarks = useCallback(
    (student: GradeEntryStudent, text: string) => {
      const marks = text.replace(/\D/g, '');
      if (Number(marks) <= maxMarks) setGrades((last) => typeGrade(last, student, { marks }));
    },
    [maxMarks, setGrades],
  );
  const changeRemark = (student: GradeEntryStudent, remark: string) =>
    setGrades((last) => typeGrade(last, student, { remark }));

  const refresh = () => {
    dropEmptyMarks();
    return load.refresh();
  };

  /** The school has these marks now: what is typed from here on is typed over them. */
  const takeAsSent = ({ grades: sent }: GradeSubmission) => {
    load.change((students) =>
      students.map((student) => {
        const grade = sent.find(({ student_id: id }) => isSameId(id, student.id));
        if (!grade) return student;
        return { ...student, current_score: grade.score, current_remark: grade.remark, graded_by: 'teacher' };
      }),
    );
    const isSent = (id: string) => sent.some((grade) => isSameId(grade.student_id, id));
    setGrades((last) => Object.fromEntries(Object.entries(last).filter(([id]) => !isSent(id))));
  };

  const leave = () => {
    // By then another screen may have come on top, or this one may have been left.
    if (!navigation.isFocused()) return;
    if (returnToModal) navigation.navigate('ExamsTests', { examId, classId });
    else navigation.goBack();
  };

  const submit = (submission: GradeSubmission) =>
    send(async () => {
      await save();
      try {
        await confirm(examService.submitGrades(examId, submission));
        takeAsSent(submission);
        // Refused as long as other subjects wait for their marks; these marks are safe all the same.
        await examService.completeExam(examId).catch((error) => {
          if (isCancel(error)) throw error;
        });
        const buttons = [{ text: t('common.ok'), onPress: leave }];
        showAlert(t('screens.successTitle'), t('screens.gradesSubmittedSuccess'), buttons, { cancelable: false });
      } catch (error) {
        // Nobody is told of an ended session's requests.
        if (!isCancel(error)) showAlert(t('screens.errorTitle'), 'Failed to save grades. Please try again.');
      }
    });

  const askToSubmit = () => {
    Keyboard.dismiss();
    const submission = toSubmission(classId, rows);
    if (submission.grades.length === 0) return showAlert(t('screens.errorTitle'), t('screens.noGradesMessage'));
    showAlert(t('screens.gradesSavedTitle'), t('screens.saveGradesConfirmation'), [
      { text: t('common.cancel'), style: 'cancel' },
      { text: t('common.confirm'), onPress: () => void submit(submission) },
    ]);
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
