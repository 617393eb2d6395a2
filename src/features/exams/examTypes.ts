import { isList } from '@/core/reading/listOf';
import {
  flagOf,
  idOf,
  numberOf,
  optional,
  record,
  requiredRows,
  rows,
  textOf,
  type ValueOf,
} from '@/core/reading/readers';
import type { RecordId } from '@/core/session/types';

/** In the order of their tabs. The server decides when an exam moves on to the next. */
export const EXAM_STATUSES = ['upcoming', 'ongoing', 'completed', 'results'] as const;
export type ExamStatus = (typeof EXAM_STATUSES)[number];

/** One of the server's own words, which it may write in any case of letters. */
export const wordOf = (sent: unknown) => textOf(sent).toLowerCase();

/** An exam in a list, where it stands once for each of its classes, always under the same id. */
export const readExamSummary = record({
  id: idOf,
  class_id: idOf,
  title: textOf,
  class: textOf,
  subject_count: numberOf,
  /** An `ExamStatus`, or another one that the app has no tab for. */
  status: wordOf,
  start_date: textOf,
  end_date: textOf,
  type: textOf,
  /** The signed-in teacher teaches one of its subjects. */
  is_your_subject: flagOf,
});
export type ExamSummary = ValueOf<typeof readExamSummary>;

const readExamSubject = record({
  id: idOf,
  name: textOf,
  /** The full marks. */
  marks: numberOf,
  /** "graded" once the marks are in. */
  grading_status: wordOf,
  is_your_subject: flagOf,
  pass_percentage: numberOf,
  date: textOf,
  start_time: textOf,
  end_time: textOf,
  room: textOf,
  examiner: textOf,
});
export type ExamSubject = ValueOf<typeof readExamSubject>;

export const readExamDetail = record({ subjects: requiredRows(readExamSubject), class: record({ id: idOf }) });

export const readSubjectResult = record({
  id: idOf,
  name: textOf,
  /** The full marks, as the server writes them. */
  marks: textOf,
  is_your_subject: flagOf,
  pass_percentage: numberOf,
});
export type ExamSubjectResult = ValueOf<typeof readSubjectResult>;

/** A student whose marks can be entered, with those that the school has. */
export const readGradeEntryStudent = record({
  id: idOf,
  name: textOf,
  current_score: numberOf,
  current_remark: textOf,
  /** "admin" when an administrator gave the marks. */
  graded_by: wordOf,
  graded_at: textOf,
  /** Only false closes the row to this teacher. */
  can_grade: flagOf,
  grading_disabled_reason: textOf,
});
export type GradeEntryStudent = ValueOf<typeof readGradeEntryStudent>;

export type GradeSubmission = {
  class_id: RecordId;
  grades: { student_id: RecordId; score: number; remark: string }[];
};

const readStudentResult = record({
  id: idOf,
  rank: numberOf,
  name: textOf,
  /** The number that the school prints on its lists. */
  student_id: textOf,
  score: numberOf,
  grade: textOf,
  status: wordOf,
  remark: textOf,
});
export type StudentResult = ValueOf<typeof readStudentResult>;

const readReportFields = record({
  exam: optional(record({ grade: textOf, title: textOf, max_marks: numberOf, date: textOf, time: textOf })),
  statistics: optional(record({ total_students: numberOf, pass_count: numberOf, fail_count: numberOf })),
  students: (sent) => (isList(sent) ? rows(readStudentResult)(sent) : undefined),
});

/** Nothing where the school has no whole report. */
export function readResultsReport(sent: unknown) {
  const { exam, statistics, students } = readReportFields(sent);
  return exam && statistics && students ? { exam, statistics, students } : null;
}
export type ExamResultsReport = NonNullable<ValueOf<typeof readResultsReport>>;
