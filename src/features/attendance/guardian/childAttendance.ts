import { ENGLISH_MONTHS, formatTime, parseDay } from '@/dates/calendar';
import type { GuardianAttendanceRecord } from '../attendanceTypes';

export type DayStatus = 'present' | 'absent' | 'leave' | 'late' | 'unknown';

export function readStatus(status: string | null | undefined): DayStatus {
  const word = String(status).toLowerCase();
  return word === 'present' || word === 'absent' || word === 'leave' || word === 'late' ? word : 'unknown';
}

export type TodayAttendance = { status: DayStatus; checkIn: string; checkOut: string; currentPeriod?: string };

/** The day so far: the last lesson that has been marked decides. Before the first one there is nothing to say. */
export function getTodayStatus(records: GuardianAttendanceRecord[], today: string): TodayAttendance | undefined {
  const record = records.find(({ date }) => date === today);
  if (!record) return undefined;
  const times = { checkIn: formatTime(record.check_in_time), checkOut: formatTime(record.check_out_time) };
  if (!record.periods?.length) return { ...times, status: readStatus(record.status) };

  const lastMarked = record.periods
    .filter(({ status }) => status)
    .sort((one, other) => (one.period_number ?? 0) - (other.period_number ?? 0))
    .at(-1);
  return lastMarked && { ...times, status: readStatus(lastMarked.status), currentPeriod: lastMarked.label };
}

/** The first unexplained absence, in the server's order. */
export const getRecentAbsence = (records: GuardianAttendanceRecord[]) =>
  records.find(({ status, remarks }) => readStatus(status) === 'absent' && !remarks);

/** "Mar 5", in English in every language. */
export function formatDateShort(date: string) {
  const day = parseDay(date);
  return day ? `${ENGLISH_MONTHS[day.getMonth()]?.slice(0, 3)} ${day.getDate()}` : date;
}

/** "05 March 2026", in English in every language. */
export function formatDateLong(date: string) {
  const day = parseDay(date);
  if (!day) return date;
  return `${String(day.getDate()).padStart(2, '0')} ${ENGLISH_MONTHS[day.getMonth()]} ${day.getFullYear()}`;
}

const WEEKDAYS = ['sunday', 'monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday'];

/** The key of a weekday's name; nothing when the date cannot be read. */
export function weekdayKey(date: string) {
  const day = parseDay(date);
  return day && `attendance.${WEEKDAYS[day.getDay()]}`;
}
