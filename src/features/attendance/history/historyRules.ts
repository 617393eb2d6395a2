import type { CalendarEventIndicator } from '@/components/CalendarView';
import { type Month, monthKey } from '@/dates/calendar';
import type { AttendanceHistoryDetail, AttendanceHistoryRecord, AttendanceHistoryStudent } from '../attendanceTypes';

/** The day's number while it lies in the month, else 0. */
export const dayOfMonth = (date: string | undefined, month: Month) =>
  date?.startsWith(monthKey(month)) ? Number(date.slice(8, 10)) : 0;

export const dotsOf = (records: AttendanceHistoryRecord[], month: Month, color: string): CalendarEventIndicator[] =>
  [...new Set(records.map(({ date }) => dayOfMonth(date, month)))]
    .filter((day) => day > 0)
    .map((day) => ({ date: day, color }));

const join = (texts: string[], separator: string) => texts.filter(Boolean).join(separator);

const classOf = ({ grade_name, grade, class_name }: AttendanceHistoryRecord) =>
  join([grade_name || grade, class_name], ' ');

/**
 * The lesson, with its teacher and the class that the screen is about. Without such a class they are a teacher's own
 * lessons: there the class of each stands in place of the teacher.
 */
export function cardTitle(record: AttendanceHistoryRecord, className?: string) {
  const { subject, subject_teacher: teacher, grade } = record;
  if (className === undefined) return join([subject, classOf(record)], ' . ');
  const lesson = join([subject, teacher], ' . ') || grade;
  return className ? `${lesson} (${className})` : lesson;
}

export function detailTitle(record: AttendanceHistoryRecord) {
  const lesson = join([record.subject_name || record.subject, record.subject_teacher], ' . ');
  const schoolClass = classOf(record);
  return join([lesson, schoolClass && `(${schoolClass})`], ' ');
}

/** Without `students` the server has no list of them for this record. */
export type RecordDetail = { record: AttendanceHistoryRecord; students?: AttendanceHistoryStudent[] };

/** A class's record comes with its students, or again among its day's records with nothing but the counts. */
export function readClassDetail(tapped: AttendanceHistoryRecord, detail: AttendanceHistoryDetail): RecordDetail {
  const { record, records, students } = detail;
  if (!students) return { record: records.find(({ id }) => id === tapped.id) ?? tapped };
  const said = Object.entries(record).filter(([, value]) => value !== '' && value !== undefined);
  return { record: { ...tapped, ...Object.fromEntries(said) }, students };
}
