import { parseDay } from '@/dates/calendar';
import { formatDateMedium, formatDateShort, monthNameKey } from '@/dates/writtenDates';
import type { Translate } from '@/i18n/i18n';

/** Three letters of a Myanmar name can end within a syllable, so only Latin names are cut. */
const shortMonth = (day: Date, t: Translate) =>
  t(monthNameKey(day.getMonth() + 1)).replace(/^([a-z]{3})[a-z]+$/i, '$1');

/** "Mar 5", in the language of `t`. A text that names no day stays as it is. */
export function formatDate(date: string, t: Translate): string {
  const day = parseDay(date);
  return day ? `${shortMonth(day, t)} ${day.getDate()}` : date;
}

/** "Mar 5, 2026", "Mar 5 - 7, 2026" or "Mar 30 - Apr 2". */
export function formatDateRange(start: string, end: string, t: Translate): string {
  const [first, last] = [parseDay(start), parseDay(end)];
  if (!first || !last) return [start, end].filter(Boolean).join(' - ');
  const year = first.getFullYear();
  if (start === end) return `${formatDate(start, t)}, ${year}`;
  const isSameMonth = first.getMonth() === last.getMonth() && year === last.getFullYear();
  return isSameMonth
    ? `${formatDate(start, t)} - ${last.getDate()}, ${year}`
    : `${formatDate(start, t)} - ${formatDate(end, t)}`;
}

/** "Mar 5, 2026", "Mar 5 - 7, 2026" or "Mar 30 - Apr 2, 2026", in English in every language. */
export function formatEnglishRange(start: string, end: string): string {
  const [first, last] = [formatDateMedium(start), formatDateMedium(end)];
  if (first === last || !last) return first;
  const monthIn = (day: string) => day.replace(/ \d+/, '');
  return `${formatDateShort(start)} - ${monthIn(first) === monthIn(last) ? last.replace(/^\w+ /, '') : last}`;
}
