import { listOf } from '@/core/http/replies';
import type { RecordId } from '@/core/session/types';
import type { LessonProgress, LessonProgressHistory, SubjectLesson } from '../academicReportTypes';
import { newestFirst } from '../shared/disciplineRows';
import { utcToday } from '../shared/reportDates';

/** Lies on the phone. */
export type LessonDraft = {
  /** The UTC day on which it was saved. */
  completedDate: string;
  totalLessons: number;
  completedLessonIds: RecordId[];
  comment: string;
};

const textsOf = (ids: RecordId[] | null | undefined) => new Set(Object.values(ids ?? []).map(String));

/** The lessons that a report ticks. Some servers list numbers; where all are ids, a number that equals one means nothing. */
export function findTaught(lessons: SubjectLesson[], { completed_lesson_numbers: listed }: Partial<LessonProgress>) {
  const values = textsOf(listed);
  const ids = textsOf(lessons.map(({ lesson_id }) => lesson_id));
  const areIds = [...values].every((value) => ids.has(value));
  return lessons.filter(
    ({ lesson_id, number }) => values.has(String(lesson_id)) || (!areIds && values.has(String(number))),
  );
}

/** A month's reports, newest first, without those on no lessons. */
export function readProgress(data: LessonProgressHistory): LessonProgress[] {
  const submissions = listOf(data.submissions);
  const { completed_lesson_numbers: numbers, total_lessons: total, comment } = data;
  const isReport = Array.isArray(numbers) || ['number', 'string'].includes(typeof total) || typeof comment === 'string';
  const monthStart = /^\d{4}-\d\d$/.test(data.month ?? '') && `${data.month}-01`;
  const only = {
    submit_date: data.completed_date || data.submit_date || monthStart || utcToday(),
    total_lessons: Number(total),
    completed_lesson_numbers: numbers,
    comment,
  };
  const reports = submissions.length > 0 ? submissions : isReport ? [only] : [];
  return newestFirst(reports).filter(({ total_lessons }) => Number(total_lessons) > 0);
}
