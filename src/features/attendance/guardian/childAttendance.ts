import { formatTime } from '@/dates/writtenDates';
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
