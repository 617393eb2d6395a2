import { dayKey, todayKey } from '@/dates/calendar';
import { parseMoment } from '@/dates/moments';
import { schoolNow } from '@/dates/schoolClock';
import { ENGLISH_MONTHS, formatDateShort } from '@/dates/writtenDates';

const MINUTE_MS = 60_000;
const DAY_MS = 24 * 60 * MINUTE_MS;

/** "Mar 05, 2025", in English in every language. */
export function formatListDate(text: string): string {
  const moment = parseMoment(text);
  if (!moment) return text;
  const day = String(moment.getDate()).padStart(2, '0');
  return `${ENGLISH_MONTHS[moment.getMonth()]?.slice(0, 3)} ${day}, ${moment.getFullYear()}`;
}

/** "Today", "Yesterday", "3d ago", and from a week on "Mar 5": in English in every language. */
export function formatDate(text: string): string {
  const moment = parseMoment(text);
  if (!moment) return text;
  const day = dayKey(moment);
  const daysAgo = Math.max(0, Math.floor((schoolNow().getTime() - moment.getTime()) / DAY_MS));
  if (day > todayKey() || daysAgo >= 7) return formatDateShort(day);
  return ['Today', 'Yesterday'][daysAgo] ?? `${daysAgo}d ago`;
}

/** "3 hours ago", in English in every language. */
export function getTimeAgo(text: string): string {
  const moment = parseMoment(text);
  const minutes = moment ? Math.floor((schoolNow().getTime() - moment.getTime()) / MINUTE_MS) : 0;
  const hours = Math.floor(minutes / 60);
  const days = Math.floor(hours / 24);
  const write = (count: number, unit: string) => `${count} ${unit}${count === 1 ? '' : 's'} ago`;
  if (minutes < 1) return 'Recently';
  if (hours < 1) return write(minutes, 'minute');
  if (days < 1) return write(hours, 'hour');
  if (days < 7) return write(days, 'day');
  if (days < 30) return write(Math.floor(days / 7), 'week');
  if (days < 365) return write(Math.floor(days / 30), 'month');
  return write(Math.floor(days / 365), 'year');
}
