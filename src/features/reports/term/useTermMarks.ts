import { useCallback, useEffect, useState } from 'react';
import { deliver } from '@/core/http/deliver';
import { look } from '@/core/http/look';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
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
import { useLoadForForm } from './useLoadForForm';
import { useSentVersions } from './useSentVersions';

/** By the student's id. */
type TypedMarks = Record<RecordId, string>;

const NOTHING: TypedMarks = {};

export const isMarked = ({ mark_percentage: mark }: ExamMark) => mark !== undefined;

const markOf = (marks: ExamMark[], id: RecordId) => marks.find((one) => isSameId(one.id, id))?.mark_percentage;

/** A typed mark counts up to 100, and only where the school has none. */
const marksToSend = (students: ExamMark[], typed: TypedMarks) =>
  students
    .filter((student) => !isMarked(student))
    .map((student) => ({ ...student, mark_percentage: numberOf(typed[student.id]) }))
    .filter(({ mark_percentage: mark = -1 }) => mark >= 0 && mark <= 100);

const isAsTyped = (student: ExamMark, typed: TypedMarks) => numberOf(typed[student.id]) === student.mark_percentage;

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
  const [sentMarks, setSentMarks] = useState<ExamMark[]>([]);
  const [typed, changeTyped] = useDraft(place, NOTHING);
  const { versions, ...sentVersions } = useSentVersions<ExamMark>(place);
  const forget = useCallback(
    (marks: ExamMark[]) =>
      changeTyped((last) => {
        const left = Object.entries(last).filter(([id]) => !marks.some((one) => isSameId(one.id, id)));
        if (left.length === 0) return NOTHING;
        return left.length < Object.keys(last).length ? Object.fromEntries(left) : last;
      }),
    [changeTyped],
  );

  const getMarks = () => reportCardService.getExamSubjectTermStudents(subjectId, termId);
  const load = useKeyedLoad(subjectId && termId ? 'marks' : null, getMarks, useLoadForForm(place));
  const { subject, term } = load.data ?? {};
  const labels = subject?.name && term?.label ? [subject.name, term.label] : [subjectName, termLabel];
  const title = labels.filter(Boolean).join(' • ');
  const { tellSent, tellKept, tellNotSent } = useAdminAlerts(title);

  /** What the teacher has changed since it went out is no mark yet. */
  const withoutChanged = useCallback(
    (student: ExamMark): ExamMark => {
      const isChanged = !!typed[student.id] && !isAsTyped(student, typed);
      const isOwn = isChanged && versions.some((mark) => isSameMark(mark, student));
      return isOwn ? { ...student, mark_percentage: undefined } : student;
    },
    [typed, versions],
  );
  /** Forgets what was typed where the school has marks. Tells for whom it has other ones, if for anybody. */
  const compare = useCallback(
    (latest: ExamMark[]) => {
      const closed = latest.filter((student) => student.id in typed && isMarked(withoutChanged(student)));
      const kept = closed.filter((student) => typed[student.id] && !isAsTyped(student, typed));
      if (kept.length > 0) {
        const names = kept.map(({ name }) => name).join(', ');
        tellKept(`${t('reportCard.marksKept')}\n${names}`, () => forget(closed));
      } else if (closed.length > 0) forget(closed);
      return kept.length > 0;
    },
    [typed, withoutChanged, forget, tellKept, t],
  );
  const loaded = load.data?.students;
  useEffect(() => {
    if (loaded) compare(loaded);
  }, [loaded, compare]);
  const students = (loaded ?? []).map(withoutChanged).map((student) => ({
    ...student,
    // The office may take its time to show what it was sent.
    mark_percentage: student.mark_percentage ?? markOf(sentMarks, student.id),
  }));

  const sendMarks = async (marks: ExamMark[]) => {
    sentVersions.add(...marks);
    const { message } = await deliver({
      key: place,
      send: () => reportCardService.submitExamMarks(subjectId, termId, marks),
      // New marks take the place of earlier ones: whether those have arrived does not matter.
      isDone: async () => holdsMarks((await getMarks()).students, marks),
    });
    return message;
  };
  const submit = () =>
    send(async () => {
      try {
        const latest = await look(getMarks());
        const hasGivenWay = latest && compare(latest.students);
        if (latest) load.change(() => latest);
        // The school's own marks stay here: they could undo what it corrects meanwhile.
        const marks = marksToSend(latest?.students.map(withoutChanged) ?? students, typed);
        if (marks.length === 0 && hasGivenWay) return;
        const message = marks.length > 0 ? await sendMarks(marks) : '';
        setSentMarks((last) => [...marks, ...last]);
        const toSent = (student: ExamMark) => marks.find(({ id }) => isSameId(id, student.id)) ?? student;
        load.change((last) => ({ ...last, students: last.students.map(toSent) }));
        forget(marks);
        sentVersions.forget();
        tellSent(message, 'reportCard.examMarksSubmitted');
      } catch (error) {
        tellNotSent(error);
      }
    });

  const askToSend = () => {
    const { length } = marksToSend(students, typed);
    if (length === 0) return showAlert(t('reportCard.sendToAdmin'), t('reportCard.enterAtLeastOneMark'));
    if (length === students.filter((student) => !isMarked(student)).length) return void submit();
    showAlert(t('reportCard.sendIncompleteTitle'), t('reportCard.sendIncompleteMarksMessage'), [
      { text: t('reportCard.sendIncompleteCancel'), style: 'cancel' },
      { text: t('reportCard.sendIncompleteConfirm'), onPress: () => void submit() },
    ]);
  };

  const typeMark = useCallback(
    (id: RecordId, text: string) => changeTyped((last) => ({ ...last, [id]: toDigits(text) })),
    [changeTyped],
  );
  const open = students.filter((student) => !isMarked(student));
  return {
    title,
    load,
    students,
    typed,
    typeMark,
    isSending,
    canSend: open.some(({ id }) => sentMarks.length === 0 || !!typed[id]),
    askToSend,
  };
}
