import { useCallback, useState } from 'react';
import { useQuestion } from '@/components/useQuestion';
import { deliver } from '@/core/http/deliver';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useLoadAfterSending } from '@/core/http/useLoadAfterSending';
import { useSending } from '@/core/http/useSending';
import { numberOf } from '@/core/reading/readers';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import { useDraft } from '@/core/session/useDraft';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { ExamMark } from '../reportCardTypes';
import type { ReportsParams } from '../routes';
import { toDigits } from '../shared/gradeScale';
import { reportCardService } from './reportCardService';
import { useAdminAlerts } from './useAdminAlerts';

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
const holdsMarks = (students: ExamMark[], sent: ExamMark[]) =>
  sent.every(({ id, mark_percentage: mark = 0 }) => Math.abs((markOf(students, id) ?? -1) - mark) < 1);

/** The marks of a subject in a term, from the first that is typed to the school's answer. */
export function useTermMarks(params: NonNullable<ReportsParams['TeacherExamReportStudents']>) {
  const { subjectId = '', termId = '', subjectName, termLabel } = params;
  const { t } = useAppTranslation();
  const place = `examReportMarks/${subjectId}/${termId}`;
  const { isLoading: isSending, send } = useSending(place);
  const ask = useQuestion();
  const [sentMarks, setSentMarks] = useState<ExamMark[]>();
  const [typed, changeTyped] = useDraft<TypedMarks>(place, {});
  const forget = (marks: ExamMark[]) =>
    changeTyped((last) =>
      marks.some(({ id }) => id in last)
        ? Object.fromEntries(Object.entries(last).filter(([id]) => !marks.some((one) => isSameId(one.id, id))))
        : last,
    );

  const getMarks = () => reportCardService.getExamSubjectTermStudents(subjectId, termId);
  const loadMarks = async () => {
    const marks = await getMarks();
    forget(marks.students.filter(isMarked));
    return marks;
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
        // The school's own marks go out as well: they must not undo what it has corrected meanwhile.
        const latest = await loadMarks();
        load.change(() => latest);
        const marks = marksToSend(latest.students, typed);
        const { message } = await deliver({
          key: place,
          send: () => reportCardService.submitExamMarks(subjectId, termId, marks),
          // New marks take the place of earlier ones: whether those have arrived does not matter.
          isDone: async () => holdsMarks((await getMarks()).students, marks),
        });
        setSentMarks(marks);
        forget(marks);
        const kept = marks.filter(({ id, mark_percentage }) => typed[id] && numberOf(typed[id]) !== mark_percentage);
        const names = kept.map(({ name }) => name).join(', ');
        tellSent(message, 'reportCard.examMarksSubmitted', names && `${t('reportCard.marksKept')}\n${names}`);
      } catch (error) {
        tellNotSent(error);
      }
    });

  const askToSend = () => {
    const { length } = marksToSend(students, typed);
    if (length === 0) return ask(t('reportCard.sendToAdmin'), t('reportCard.enterAtLeastOneMark'));
    if (length === students.length) return void submit();
    ask(t('reportCard.sendIncompleteTitle'), t('reportCard.sendIncompleteMarksMessage'), [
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
