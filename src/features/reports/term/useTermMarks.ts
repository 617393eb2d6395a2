import { useCallback, useRef, useState } from 'react';
import { deliver } from '@/core/http/deliver';
import { look } from '@/core/http/look';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useLoadAfterSending } from '@/core/http/useLoadAfterSending';
import { useSending } from '@/core/http/useSending';
import { numberOf } from '@/core/reading/readers';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import { useDraft } from '@/core/session/useDraft';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import type { ExamMark } from '../reportCardTypes';
import type { ReportsParams } from '../routes';
import { toDigits } from '../shared/gradeScale';
import { reportCardService } from './reportCardService';
import { useAdminAlerts } from './useAdminAlerts';
import { useSentVersions } from './useSentVersions';

/** By the student's id. */
type TypedMarks = Record<RecordId, string>;

export const isMarked = ({ mark_percentage: mark }: ExamMark) => mark !== undefined;

const markOf = (marks: ExamMark[], id: RecordId) => marks.find((one) => isSameId(one.id, id))?.mark_percentage;

/** What the school has goes back as it came. A typed mark counts up to 100, and only where the school has none. */
const marksToSend = (students: ExamMark[], typed: TypedMarks) =>
  students
    .map((student) => ({ ...student, mark_percentage: student.mark_percentage ?? numberOf(typed[student.id]) }))
    .filter(({ mark_percentage: mark = -1 }) => mark >= 0 && mark <= 100);

/** Some schools round what they are sent. */
const isSameMark = (a: ExamMark, b: ExamMark) =>
  isSameId(a.id, b.id) && Math.abs((a.mark_percentage ?? -1) - (b.mark_percentage ?? -1)) < 1;

const holdsMarks = (students: ExamMark[], sent: ExamMark[]) =>
  sent.every((mark) => students.some((student) => isSameMark(student, mark)));

/** The marks of a subject in a term, from the first that is typed to the school's answer. */
export function useTermMarks(params: NonNullable<ReportsParams['TeacherExamReportStudents']>) {
  const { subjectId = '', termId = '', subjectName, termLabel } = params;
  const { t } = useAppTranslation();
  const place = `examReportMarks/${subjectId}/${termId}`;
  const { isLoading: isSending, send } = useSending(place);
  const [sentMarks, setSentMarks] = useState<ExamMark[]>();
  const [typed, changeTyped] = useDraft<TypedMarks>(place, {});
  const sentVersions = useSentVersions<ExamMark>(place);
  const latestTyped = useRef(typed);
  latestTyped.current = typed;
  const forget = (marks: ExamMark[]) =>
    changeTyped((last) =>
      marks.some(({ id }) => id in last)
        ? Object.fromEntries(Object.entries(last).filter(([id]) => !marks.some((one) => isSameId(one.id, id))))
        : last,
    );

  const getMarks = () => reportCardService.getExamSubjectTermStudents(subjectId, termId);
  /** What the teacher has changed since it went out is no mark yet. */
  const withoutChanged = (student: ExamMark): ExamMark => {
    const text = latestTyped.current[student.id];
    const isChanged = !!text && numberOf(text) !== student.mark_percentage;
    const isOwn = isChanged && sentVersions.includes((mark) => isSameMark(mark, student));
    return isOwn ? { ...student, mark_percentage: undefined } : student;
  };
  const loadMarks = async () => {
    const marks = await getMarks();
    const students = marks.students.map(withoutChanged);
    forget(students.filter(isMarked));
    return { ...marks, students };
  };
  const load = useKeyedLoad(subjectId && termId ? 'marks' : null, loadMarks, {
    getsOld: false,
    ...useLoadAfterSending(place),
  });
  const { subject, term } = load.data ?? {};
  const labels = subject?.name && term?.label ? [subject.name, term.label] : [subjectName, termLabel];
  const title = labels.filter(Boolean).join(' • ');
  const { tellSent, tellNotSent } = useAdminAlerts(title);
  const students = (load.data?.students ?? []).map((student) => ({
    ...student,
    // The office may take its time to show what it was sent.
    mark_percentage: student.mark_percentage ?? markOf(sentMarks ?? [], student.id),
  }));

  const submit = () =>
    send(async () => {
      try {
        // The school's own marks go out as well, but they must not undo what it has corrected meanwhile.
        const latest = await look(loadMarks());
        if (latest) load.change(() => latest);
        const marks = marksToSend(latest?.students ?? students, typed).filter(({ id }) => latest || typed[id]);
        sentVersions.add(...marks.filter((mark) => numberOf(typed[mark.id]) === mark.mark_percentage));
        const { message } = await deliver({
          key: place,
          send: () => reportCardService.submitExamMarks(subjectId, termId, marks),
          // New marks take the place of earlier ones: whether those have arrived does not matter.
          isDone: async () => holdsMarks((await getMarks()).students, marks),
        });
        setSentMarks(marks);
        forget(marks);
        sentVersions.forget();
        const kept = marks.filter(({ id, mark_percentage }) => typed[id] && numberOf(typed[id]) !== mark_percentage);
        const names = kept.map(({ name }) => name).join(', ');
        tellSent(message, 'reportCard.examMarksSubmitted', names && `${t('reportCard.marksKept')}\n${names}`);
      } catch (error) {
        tellNotSent(error);
      }
    });

  const askToSend = () => {
    const { length } = marksToSend(students, typed);
    if (length === 0) return showAlert(t('reportCard.sendToAdmin'), t('reportCard.enterAtLeastOneMark'));
    if (length === students.length) return void submit();
    showAlert(t('reportCard.sendIncompleteTitle'), t('reportCard.sendIncompleteMarksMessage'), [
      { text: t('reportCard.sendIncompleteCancel'), style: 'cancel' },
      { text: t('reportCard.sendIncompleteConfirm'), onPress: () => void submit() },
    ]);
  };

  const typeMark = useCallback(
    (id: RecordId, text: string) => changeTyped((last) => ({ ...last, [id]: toDigits(text) })),
    [changeTyped],
  );
  return {
    title,
    load,
    students,
    typed,
    typeMark,
    isSending,
    canSend: !sentMarks && !students.every(isMarked),
    askToSend,
  };
}
