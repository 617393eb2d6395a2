import type { RecordId } from '@/core/session/types';
import { dayKey, parseDay } from '@/dates/calendar';
import { parseMoment, timeStampOf } from '@/dates/moments';
import { HOMEWORK_STATUSES, type HomeworkStatus, type HomeworkType } from './homeworkRules';
import {
  type GuardianHomeworkRecord,
  type HomeworkApiItem,
  type HomeworkRecord,
  readGuardianItem,
} from './homeworkTypes';

const wordOf = (text: unknown) => String(text ?? '').toLowerCase();

const RESULT_WORDS = ['results', 'result', 'resulted'];

const statusOf = (text: unknown, resultWords: string[]): HomeworkStatus =>
  resultWords.includes(wordOf(text))
    ? 'results'
    : (HOMEWORK_STATUSES.find((status) => status === wordOf(text)) ?? 'upcoming');

const TYPES = new Map<string, HomeworkType>([
  ['non_autograded', 'Non_autograded'],
  ['auto_graded', 'Auto_graded'],
  ['pdf', 'PDF'],
]);

const typeOf = (text: unknown) => TYPES.get(wordOf(text).replaceAll('-', '_')) ?? 'Regular';

/** Teachers' and administrators' times are UTC where they name no zone. */
function parseApiDateTimeAssumeUtc(text: string): Date | undefined {
  const [, day, time = '00:00'] = /^(\d{4}-\d\d-\d\d)(?:[T ](\d\d:\d\d[\d:.]*))?$/.exec(text) ?? [];
  return parseMoment(day ? `${day}T${time}Z` : text);
}

/** The day and the clock time of a moment, or those of a day that has no time of its own. */
function whenOf(dateTime: string, day: string, timeOfDay: string) {
  if (!dateTime) {
    const date = parseDay(day);
    return { date: date ? `${dayKey(date)}T${timeOfDay}` : day };
  }
  const moment = parseApiDateTimeAssumeUtc(dateTime);
  if (!moment) return { date: dateTime };
  return { date: timeStampOf(moment), time: moment.toTimeString().slice(0, 5) };
}

/** One homework of a list, or what a single one says of itself. */
export function toHomeworkRecord(item: HomeworkApiItem): HomeworkRecord {
  const start = whenOf(item.start_date_time, item.assigned_date || item.start_date, '00:00:00');
  const end = whenOf(item.end_date_time, item.due_date || item.end_date, '23:59:59');
  return {
    ...item,
    homework_code: item.homework_id,
    type: typeOf(item.homework_type || item.type),
    start_date: start.date,
    end_date: end.date,
    start_time: start.time ?? item.start_time,
    end_time: end.time ?? item.end_time,
    status: statusOf(item.status, [...RESULT_WORDS, 'published']),
    is_your_subject: true,
    submission_count: item.submitted_count,
  };
}

export const toGuardianHomework = (sent: unknown, studentId: RecordId): GuardianHomeworkRecord => {
  const { teacher_name: teacherName, has_submission: hasSubmission, ...item } = readGuardianItem(sent);
  return {
    ...item,
    student_id: studentId,
    type: wordOf(item.type) === 'non_auto_graded' ? 'Non_autograded' : typeOf(item.type),
    teacherName,
    // To a family, a homework that is "published" has only just been set.
    status: statusOf(item.status, RESULT_WORDS),
    hasSubmission,
  };
};
