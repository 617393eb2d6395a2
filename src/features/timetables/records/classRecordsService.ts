import { apiPath } from '@/core/http/apiPath';
import { ask } from '@/core/http/ask';
import { numberOf, optional, record, requiredRows, textOf, type ValueOf } from '@/core/reading/readers';
import type { RecordId } from '@/core/session/types';
import { hexColorOf } from '@/features/classes/shared/classColors';

const LESSON_FIELDS = {
  grade: textOf,
  subject: textOf,
  period: textOf,
  present: numberOf,
  absent: numberOf,
  leave: numberOf,
};

/** What the routes take of a lesson that was held. Messages bring it too. */
export const readHeldLesson = record(LESSON_FIELDS);
export type HeldLesson = ValueOf<typeof readHeldLesson>;

/** A lesson that was held, with those who were there. */
const readClassRecord = record({
  ...LESSON_FIELDS,
  grade_color: hexColorOf,
  date: textOf,
  time: textOf,
  /** What was taught. */
  chapter: textOf,
});
export type ClassRecord = ValueOf<typeof readClassRecord>;

const readWeekSummary = record({
  total_classes: numberOf,
  total_present: numberOf,
  total_absent: numberOf,
  /** In percent. */
  average_attendance: numberOf,
});
export type ClassRecordWeekSummary = ValueOf<typeof readWeekSummary>;

const readRecordWeek = record({ records: requiredRows(readClassRecord), summary: optional(readWeekSummary) });

/** Both days are written "2025-01-05". */
export const getClassRecords = (start: string, end: string) =>
  ask('/teacher/class-records', readRecordWeek, { params: { start_date: start, end_date: end } });

/** No screen reads it yet. */
export const getClassRecordDetail = (id: RecordId) => ask(apiPath`/teacher/class-records/${id}`, (sent) => sent);
