import { field, numberOf, record, rows, textOf, type ValueOf } from '@/core/reading/readers';
import type { RecordId } from '@/core/session/types';
import { todayKey } from '@/dates/calendar';
import { type LessonProgress, readIds, readLessonProgress, type SubjectLesson } from '../academicReportTypes';
import { newestFirst } from '../shared/disciplineRows';

/** Lies on the phone. */
export const readLessonDraft = record({
  /** The day on which it was saved. */
  completedDate: textOf,
  totalLessons: numberOf,
  completedLessonIds: readIds,
  comment: textOf,
});
export type LessonDraft = ValueOf<typeof readLessonDraft>;

/** The lessons that a report ticks. Some servers list numbers; where all are ids, a number that equals one means nothing. */
export function findTaught(lessons: SubjectLesson[], listed: RecordId[]) {
  const values = new Set(listed.map(String));
  const ids = new Set(lessons.map(({ lesson_id }) => String(lesson_id)));
  const areIds = [...values].every((value) => ids.has(value));
  return lessons.filter(({ lesson_id, number }) => values.has(String(lesson_id)) || (!areIds && values.has(number)));
}

const readSubmissions = field('submissions', rows(readLessonProgress));
const readOtherDates = record({ completed_date: textOf, month: textOf });

/** A month's reports, newest first, without those on no lessons. Some servers send the only one in place of a list. */
export function readProgress(sent: unknown): LessonProgress[] {
  const submissions = readSubmissions(sent);
  const { completed_date, month } = readOtherDates(sent);
  const only = readLessonProgress(sent);
  const monthStart = /^\d{4}-\d\d$/.test(month) && `${month}-01`;
  const submit_date = completed_date || only.submit_date || monthStart || todayKey();
  const reports = submissions.length > 0 ? submissions : [{ ...only, submit_date }];
  return newestFirst(reports).filter(({ total_lessons = 0 }) => total_lessons > 0);
}
