import { formatTime } from '@/dates/writtenDates';
import type { GuardianAttendanceRecord } from '../attendanceTypes';
import { type MarkName, readMark } from '../marks';

export type TodayAttendance = {
  status: MarkName | 'unknown';
  checkIn: string;
  checkOut: string;
  currentPeriod?: string;
};

/** The day so far: the last lesson that has been marked decides, and before the first one what the office has recorded. */
export function getTodayStatus(records: GuardianAttendanceRecord[], today: string): TodayAttendance | undefined {
  const record = records.find(({ date }) => date === today);
  if (!record) return undefined;
  const { periods } = record;
  const lastMarked = periods
    .filter(({ status }) => status)
    .sort((one, other) => (one.period_number ?? 0) - (other.period_number ?? 0))
    .at(-1);
  const { status } = lastMarked ?? record;
  // Until the child arrives, a day with lessons has nothing to say.
  if (!status && !record.check_in_time && periods.length > 0) return undefined;
  return {
    status: readMark(status)?.name ?? 'unknown',
    checkIn: formatTime(record.check_in_time),
    checkOut: formatTime(record.check_out_time),
    currentPeriod: lastMarked?.label,
  };
}

/** The first unexplained absence, in the server's order. */
export const getRecentAbsence = (records: GuardianAttendanceRecord[]) =>
  records.find(({ status, remarks }) => readMark(status)?.name === 'absent' && !remarks);
