import { parseMoment } from '@/dates/moments';
import { formatTime } from '@/dates/writtenDates';
import type { DailyAttendanceRecord, SelfCheckInResult } from '../attendanceTypes';

/** Time stamps; one without a zone is in the school's own time. */
export type CheckInTimes = { checkInAt: string | null; checkOutAt: string | null };

/** Servers write a time of day as "08:05", "8:05:00" or "08:05 AM", and some a whole time stamp. */
function toTimeStamp(day: string, time: string): string | null {
  if (!day || !time) return null;
  if (/^\d{4}-/.test(time)) return time.replace(' ', 'T');
  const [, hour, minutes, half] = /^(\d{1,2})(:\d\d(?::\d\d)?)\s*([ap]m)?$/i.exec(time) ?? [];
  if (!hour) return `${day}T${time}`;
  const hours = half ? (Number(hour) % 12) + (half.toLowerCase() === 'pm' ? 12 : 0) : Number(hour);
  return `${day}T${String(hours).padStart(2, '0')}${minutes}`;
}

/** What the server says after a check-in or a check-out. */
export const timesOfReply = (reply: SelfCheckInResult): CheckInTimes => ({
  checkInAt: reply.check_in_timestamp || toTimeStamp(reply.date, reply.check_in_time),
  checkOutAt: reply.check_out_timestamp || toTimeStamp(reply.date, reply.check_out_time),
});

export function timesOfDay(records: DailyAttendanceRecord[], day: string): CheckInTimes {
  const record = records.find(({ date }) => date === day);
  return {
    checkInAt: toTimeStamp(day, record?.checkInTime || record?.check_in_time || ''),
    checkOutAt: toTimeStamp(day, record?.checkOutTime || record?.check_out_time || ''),
  };
}

/** "8:05 AM", or null when there is no such time. */
export function toShortClockTime(timeStamp: string | null) {
  const moment = parseMoment(timeStamp);
  return moment ? formatTime(`${moment.getHours()}:${String(moment.getMinutes()).padStart(2, '0')}`) : null;
}

/** With seconds, as the device writes times. */
export const toClockTime = (timeStamp: string | null) =>
  parseMoment(timeStamp)?.toLocaleTimeString([], { hour: '2-digit', minute: '2-digit', second: '2-digit' }) ?? null;
