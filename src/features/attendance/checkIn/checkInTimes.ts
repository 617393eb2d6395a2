import { dayKey } from '@/dates/calendar';
import { formatTime } from '@/dates/writtenDates';
import type { DailyAttendanceRecord, SelfCheckInResult } from '../attendanceTypes';

/** Time stamps; one without a zone is meant as the device's own time. */
export type CheckInTimes = { checkInAt: string | null; checkOutAt: string | null };

/** Servers write a time of day as "08:05", "8:05:00" or "08:05 AM". */
function toTimeStamp(day: string | undefined, time: string | null | undefined): string | null {
  const text = time?.trim();
  if (!day || !text) return null;
  if (text.includes('T')) return text;
  const [, hour, minutes, half] = /^(\d{1,2})(:\d\d(?::\d\d)?)\s*([ap]m)?$/i.exec(text) ?? [];
  if (!hour) return `${day}T${text}`;
  const hours = half ? (Number(hour) % 12) + (half.toLowerCase() === 'pm' ? 12 : 0) : Number(hour);
  return `${day}T${String(hours).padStart(2, '0')}${minutes}`;
}

/** What the server says after a check-in or a check-out. */
export const timesOfReply = (reply: SelfCheckInResult): CheckInTimes => ({
  checkInAt: reply.check_in_timestamp?.trim() || toTimeStamp(reply.date, reply.check_in_time),
  checkOutAt: reply.check_out_timestamp?.trim() || toTimeStamp(reply.date, reply.check_out_time),
});

/** The day of a record, whose date may be a moment: then it is the day that the device had at that moment. */
function dayOfRecord({ date }: DailyAttendanceRecord): string {
  const text = String(date).trim();
  const moment = new Date(text);
  return text.length > 10 && !Number.isNaN(moment.getTime()) ? dayKey(moment) : text.slice(0, 10);
}

type DayRecord = DailyAttendanceRecord & { check_in_time?: string; check_out_time?: string };

export function timesOfDay(records: DayRecord[], day: string): CheckInTimes {
  const record = records.find((one) => dayOfRecord(one) === day);
  return {
    checkInAt: toTimeStamp(day, record?.checkInTime ?? record?.check_in_time),
    checkOutAt: toTimeStamp(day, record?.checkOutTime ?? record?.check_out_time),
  };
}

const parseTimeStamp = (timeStamp: string | null) => {
  const moment = new Date(timeStamp ?? '');
  return Number.isNaN(moment.getTime()) ? null : moment;
};

/** "8:05 AM", or null when there is no such time. */
export function toShortClockTime(timeStamp: string | null) {
  const moment = parseTimeStamp(timeStamp);
  return moment && formatTime(`${moment.getHours()}:${String(moment.getMinutes()).padStart(2, '0')}`);
}

/** With seconds, as the device writes times. */
export const toClockTime = (timeStamp: string | null) =>
  parseTimeStamp(timeStamp)?.toLocaleTimeString([], { hour: '2-digit', minute: '2-digit', second: '2-digit' }) ?? null;
