import { dayKey } from '@/dates/calendar';
import { parseMoment } from '@/dates/moments';
import { formatDateMedium, formatTime } from '@/dates/writtenDates';
import type { Homework } from './homeworkTypes';

/** "Mar 5, 2026 - Mar 9, 2026", or nothing unless both days can be read. */
export function dateRangeOf({ start_date, end_date }: Homework): string {
  const start = parseMoment(start_date);
  const end = parseMoment(end_date);
  if (!start || !end) return '';
  const days = start_date === end_date ? [start] : [start, end];
  return days.map((day) => formatDateMedium(dayKey(day))).join(' - ');
}

/** "Mar 5, 2026, 9:05 AM", as far as they are known. A text that names no day stays as it is. */
export function writeDayAndTime(date: string | undefined, time: string | undefined): string {
  const moment = parseMoment(date);
  return [moment ? formatDateMedium(dayKey(moment)) : date, formatTime(time)].filter(Boolean).join(', ');
}

/** "Mar 5, 2026, 9:05 AM" for a time stamp, which may be in another time zone. Any other text stays as it is. */
export function writeTimeStamp(text: string | undefined): string | undefined {
  const moment = text?.includes('T') ? parseMoment(text) : undefined;
  return moment ? writeDayAndTime(text, moment.toTimeString().slice(0, 5)) : text;
}

/** "9:05 AM - 12:30 PM", or nothing unless both times are known. */
export const timeRangeOf = ({ start_time, end_time }: Homework): string =>
  start_time && end_time ? `${formatTime(start_time)} - ${formatTime(end_time)}` : '';
