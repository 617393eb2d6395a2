import type { CalendarEventIndicator } from '@/components/CalendarView';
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

/** The lesson and its teacher, with the class behind it when the screen knows one. */
export function cardTitle({ subject, subject_teacher: teacher, grade }: AttendanceHistoryRecord, className?: string) {
  const lesson = join([subject, teacher?.name], ' . ') || (grade ?? '');
  return given(className) ? `${lesson} (${className})` : lesson;
}

export function detailTitle(record: AttendanceHistoryRecord) {
  const subject = given(record.subject_name) || record.subject;
  const lesson = join([subject, record.subject_teacher?.name], ' . ');
  const schoolClass = join([given(record.grade_name) || record.grade, record.class_name], ' ');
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
  if (!students) return { record: records?.find(({ id }) => id === tapped.id) ?? tapped };
  const teacher = record?.subject_teacher ?? tapped.subject_teacher;
  return { record: { ...tapped, ...record, subject_teacher: teacher }, students };
}
