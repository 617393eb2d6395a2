import { flagOf, idOf, numberOf, record, rows, textOf, type ValueOf } from '@/core/reading/readers';
import { type ExamStatus, wordOf } from '../examTypes';

/** What the server calls the state in which the results are out. */
const RESULTED = 'resulted';
export const toWireStatus = (status: ExamStatus) => (status === 'results' ? RESULTED : status);

const readStatus = (sent: unknown) => (wordOf(sent) === RESULTED ? 'results' : wordOf(sent));

/** A child's exam as it stands in the list. */
export const readGuardianExam = record({
  id: idOf,
  title: textOf,
  subject: textOf,
  type: textOf,
  date: textOf,
  start_time: textOf,
  end_time: textOf,
  room: textOf,
  status: readStatus,
  total_marks: numberOf,
  obtained_marks: numberOf,
  grade: textOf,
  rank: numberOf,
  is_auto_graded: flagOf,
});
export type GuardianExam = ValueOf<typeof readGuardianExam>;

const readSubject = record({
  id: idOf,
  name: textOf,
  date: textOf,
  start_time: textOf,
  end_time: textOf,
  room: textOf,
  total_marks: numberOf,
  score: numberOf,
});
export type GuardianExamSubject = ValueOf<typeof readSubject>;

const readDetail = record({
  exam_type: textOf,
  /** The teacher who marks the exam. Only null says that it marks itself. */
  'Graded By': (sent) => sent === null,
  subjects: rows(readSubject),
});

/** Fails when the server knows no subjects: the list then says more. */
export function readGuardianExamDetail(sent: unknown) {
  const { exam_type, 'Graded By': is_auto_graded, subjects } = readDetail(sent);
  if (subjects.length === 0) throw new Error('No subject data found');
  return { exam_type: exam_type || 'Exam', is_auto_graded, subjects };
}
export type GuardianExamDetail = ValueOf<typeof readGuardianExamDetail>;
