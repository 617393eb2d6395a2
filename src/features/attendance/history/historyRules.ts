import type { CalendarEventIndicator } from '@/components/CalendarView';
import { listOf } from '@/core/http/replies';
import { type Month, monthKey } from '@/dates/calendar';
import type { AttendanceHistoryRecord, AttendanceHistoryStudent } from '../attendanceTypes';

/** The day's number while it lies in the month, else 0. */
export const dayOfMonth = (date: string | undefined, month: Month) =>
  date?.startsWith(monthKey(month)) ? Number(date.slice(8, 10)) : 0;

export const dotsOf = (records: AttendanceHistoryRecord[], month: Month, color: string): CalendarEventIndicator[] =>
  [...new Set(records.map(({ date }) => dayOfMonth(date, month)))]
    .filter((day) => day > 0)
    .map((day) => ({ date: day, color }));

/** The server writes "N/A" where it has no text. */
const given = (text: string | number | null | undefined) => (text == null || text === 'N/A' ? '' : String(text));

const join = (texts: (string | number | null | undefined)[], separator: string) =>
  texts.map(given).filter(Boolean).join(separator);

export const timeOf = (record: AttendanceHistoryRecord) => given(record.time);
export const periodOf = (record: AttendanceHistoryRecord) => given(record.period);

const classOf = (record: AttendanceHistoryRecord) =>
  join([given(record.grade_name) || record.grade, record.class_name], ' ');

/**
 * The lesson, with its teacher and the class that the screen is about. Without such a class they are a teacher's own
 * lessons: there the class of each stands in place of the teacher.
 */
export function cardTitle(record: AttendanceHistoryRecord, className?: string) {
  const { subject, subject_teacher: teacher, grade } = record;
  if (className === undefined) return join([subject, classOf(record)], ' . ');
  const lesson = join([subject, teacher?.name], ' . ') || (grade ?? '');
  return given(className) ? `${lesson} (${className})` : lesson;
}

export function detailTitle(record: AttendanceHistoryRecord) {
  const subject = given(record.subject_name) || record.subject;
  const lesson = join([subject, record.subject_teacher?.name], ' . ');
  const schoolClass = classOf(record);
  return join([lesson, schoolClass && `(${schoolClass})`], ' ');
}

/** Without `students` the server has no list of them for this record. */
export type RecordDetail = { record: AttendanceHistoryRecord; students?: AttendanceHistoryStudent[] };

type ClassDetailReply = {
  record?: AttendanceHistoryRecord;
  records?: AttendanceHistoryRecord[];
  students?: AttendanceHistoryStudent[];
};

/** A class's record comes with its students, or again among its day's records with nothing but the counts. */
export function readClassDetail(tapped: AttendanceHistoryRecord, reply: ClassDetailReply): RecordDetail {
  const { record, records, students } = reply;
  if (!students) return { record: listOf(records).find(({ id }) => id === tapped.id) ?? tapped };
  const teacher = record?.subject_teacher ?? tapped.subject_teacher;
  return { record: { ...tapped, ...record, subject_teacher: teacher }, students: listOf(students) };
}
