import { StackActions, useNavigation } from '@react-navigation/native';
import { isCancel } from 'axios';
import { useCallback, useEffect, useMemo } from 'react';
import { Keyboard } from 'react-native';
import { untilTapsEnd } from '@/components/doubleTaps';
import { summarizeGrades } from '@/components/marking/summarizeGrades';
import { reasonOf } from '@/components/showFailure';
import { useNameIfLeft } from '@/components/useNameIfLeft';
import { isSilent, NoAnswer, serverMessageOf } from '@/core/http/apiErrors';
import { deliver, noteSent } from '@/core/http/deliver';
import { look } from '@/core/http/look';
import { useAfterEarlierVisit } from '@/core/http/useAfterEarlierVisit';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useSending } from '@/core/http/useSending';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import type { AlertButton } from '@/platform/alertTypes';
import { examService } from '../examService';
import type { GradeEntryStudent } from '../examTypes';
import { type ExamPaper, findHalfMarked } from './examPaper';
import {
  expectSent,
  findCorrected,
  type GradeEntryRow,
  holdsGrades,
  leftToSend,
  noteArrived,
  toGradeRow,
  toGradeRows,
  toSubmission,
  typeGrade,
  withoutArrived,
  withoutEmptyMarks,
} from './gradeRules';
import { typedGradesKey, useTypedGrades } from './useTypedGrades';

const isMarked = ({ score }: GradeEntryRow) => score !== undefined;
const isMissing = (row: GradeEntryRow) => !row.isLocked && !isMarked(row);

/** The school has marks where the teacher wants none. */
const isCleared = ({ student, typed }: GradeEntryRow) => typed?.marks === '' && student.current_score !== undefined;

const NO_STUDENTS: GradeEntryStudent[] = [];
/** Nothing where it is true of nobody. */
const sayOf = (students: GradeEntryStudent[], text: string) =>
  students.length > 0 ? `${text}\n${students.map(({ name }) => name).join(', ')}` : '';
const studentsOf = (rows: GradeEntryRow[]) => rows.map(({ student }) => student);

/** Entering the marks of one class in one subject. Whoever came from the exam's sheet goes back to it when they are sent. */
export function useGradeEntryScreen(paper: ExamPaper, returnsToExam: boolean) {
  const { examId, classId, subjectId, className, subject, maxMarks } = paper;
  const { t } = useAppTranslation();
  const navigation = useNavigation();
  const sheetKey = `${typedGradesKey(examId, classId)}/${subjectId}`;
  const sheet = { examId, classId, subjectId: paper.hasOtherSubjects ? subjectId : undefined };
  const { isLoading: isSaving, send } = useSending(sheetKey);
  const [grades, changeGrades] = useTypedGrades(examId, classId, subjectId);

  const getStudents = async () => {
    const students = await examService.getExamStudents(sheet);
    changeGrades(withoutArrived);
    return students;
  };
  const getAnew = () => {
    changeGrades(withoutEmptyMarks);
    return getStudents();
  };
  const load = useKeyedLoad('students', getAnew, {
    givesOnlyNewest: true,
    getsOld: false,
  });
  const { data: students = NO_STUDENTS, reload } = load;
  const rows = useMemo(() => toGradeRows(students, grades, maxMarks), [students, grades, maxMarks]);

  const nameIfLeft = useNameIfLeft();
  const nameSheet = useCallback(
    (text: string) => nameIfLeft(text, className, subject),
    [nameIfLeft, className, subject],
  );
  /** Forgets what the school has by now. Tells whose marks give way to its own, if any do. */
  const compare = useCallback(
    (latest: GradeEntryStudent[]) => {
      if (leftToSend(grades, latest) === grades) return false;
      changeGrades((last) => leftToSend(last, latest));
      const corrected = findCorrected(grades, latest);
      const hasMark = ({ current_score: score }: GradeEntryStudent) => score !== undefined;
      // Without one, the row was closed, or the office has removed the mark.
      const dropped = corrected.filter((student) => !hasMark(student));
      const texts = [
        sayOf(corrected.filter(hasMark), t('screens.gradesCorrected')),
        sayOf(dropped, t('screens.gradesDropped')),
      ];
      const text = texts.filter(Boolean).join('\n\n');
      if (text) showAlert(t('screens.gradeEntry'), nameSheet(text));
      return !!text;
    },
    [grades, changeGrades, nameSheet, t],
  );
  useEffect(() => {
    compare(students);
  }, [students, compare]);

  // What an earlier visit was still sending when these were loaded.
  useAfterEarlierVisit(sheetKey, () => void reload());

  const changeMarks = useCallback(
    (id: RecordId, text: string) => {
      const marks = text.replace(/\D/g, '');
      const student = students.find((one) => one.id === id);
      if (!student || student.can_grade === false || Number(marks) > maxMarks) return;
      changeGrades((last) => {
        // A key that changes nothing, such as a point, must not cost the school's mark its decimals.
        const isSame = toGradeRow(student, last[id], maxMarks).marks === marks;
        return isSame ? last : typeGrade(last, student, { marks });
      });
    },
    [students, maxMarks, changeGrades],
  );
  const changeRemark = (id: RecordId, remark: string) => {
    const student = students.find((one) => one.id === id);
    if (student) changeGrades((last) => typeGrade(last, student, { remark }));
  };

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

  /**
   * It ends for all classes and subjects at once: who still lacks a mark there could get none any more. Gives what keeps it
   * open, if the teacher can do something about it.
   */
  const completeExam = async (isAskedFor: boolean) => {
    const halfMarked = isAskedFor ? undefined : await findHalfMarked(paper);
    if (!halfMarked) await examService.completeExam(examId);
    // Else somebody who was ill would keep it open for good, and nobody would know why.
    else if (halfMarked.isBegun)
      return `${halfMarked.name}\n${t('screens.gradesMissing', { count: halfMarked.missing })}`;
    return '';
  };

  const leave = () => {
    // By then another screen may have come on top, or this one may have been left.
    if (!navigation.isFocused()) return;
    if (returnsToExam) navigation.dispatch(StackActions.popTo('ExamsTests', { examId, classId }));
    else navigation.goBack();
  };

  const submit = (finishesExam = false) =>
    send(async () => {
      try {
        const latest = await look(getStudents());
        const hasGivenWay = latest && compare(latest);
        if (latest) load.change(() => latest);
        const latestRows = toGradeRows(latest ?? students, withoutEmptyMarks(grades), maxMarks);
        // Marks that nobody has touched stay here: they could undo what the office corrects meanwhile.
        const typedRows = latestRows.filter(({ typed }) => typed);
        const marked = typedRows.filter(isMarked);
        if (marked.length > 0) await sendGrades(marked);
        else if (!latest) throw new NoAnswer();
        else if (hasGivenWay) return;
        changeGrades((last) => noteArrived(withoutEmptyMarks(last), marked));
        // Refused as long as other subjects wait for their marks; these marks are safe all the same.
        const isComplete = finishesExam || !latestRows.some(isMissing);
        const doubt = t('screens.examMayBeOpen');
        const explain = (error: unknown) => {
          if (finishesExam) return serverMessageOf(error) || doubt;
          return isSilent(error) ? doubt : '';
        };
        const completion = isComplete ? completeExam(finishesExam).catch(explain) : Promise.resolve('');
        const text = [
          t('screens.gradesSubmittedSuccess'),
          sayOf(studentsOf(rows.filter(isCleared)), t('screens.gradesNotRemoved')),
          sayOf(studentsOf(typedRows.filter((row) => !isMarked(row))), t('screens.remarksNotSent')),
          // Whoever chose to finish it would take it for finished.
          finishesExam && ((await look(completion)) ?? doubt),
        ];
        const finish = async () => {
          leave();
          const news = await completion;
          // Only now: the list is to show these marks among the others first, see `useRequestedExam`.
          noteSent('exams');
          if (finishesExam || !news) return;
          // The exam's sheet is open by then. It would lie over an earlier alert.
          await untilTapsEnd();
          showAlert(paper.examTitle || t('screens.gradeEntry'), news);
        };
        const buttons = [{ text: t('common.ok'), onPress: () => void finish() }];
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
    const hasMarks = rows.some((row) => isMarked(row) || isCleared(row));
    if (!hasMarks) return showAlert(t('screens.errorTitle'), t('screens.noGradesMessage'));
    const missing = toGradeRows(students, withoutEmptyMarks(grades), maxMarks).filter(isMissing).length;
    const cancel: AlertButton = { text: t('common.cancel'), style: 'cancel' };
    const save = (text: string, finishesExam = false) => ({ text, onPress: () => void submit(finishesExam) });
    // The second of two quick taps must not close it: its title may say that the marks are saved.
    const options = { cancelable: false };
    if (missing === 0) {
      const buttons = [cancel, save(t('common.confirm'))];
      return showAlert(t('screens.gradesSavedTitle'), t('screens.saveGradesConfirmation'), buttons, options);
    }
    const buttons = [cancel, save(t('common.save')), save(t('screens.saveAndFinishExam'), true)];
    showAlert(t('screens.saveGrades'), t('screens.gradesMissing', { count: missing }), buttons, options);
  };

  return {
    sheetKey,
    load,
    students,
    rows,
    figures: summarizeGrades(rows, maxMarks),
    changeMarks,
    changeRemark,
    askToSubmit,
    isSaving,
  };
}
