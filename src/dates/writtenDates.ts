import type { Translate } from '@/i18n/i18n';
import { dayKey, type Month, parseDay } from './calendar';
import { schoolNow } from './schoolClock';

// Platforms differ in how they write dates, so these are written by hand. Texts that name no day stay as they are.

export const ENGLISH_MONTHS = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
] as const;

/** The key of a month's name: "attendance.march" for 3. */
export const monthNameKey = (month: number) => `attendance.${ENGLISH_MONTHS[month - 1]?.toLowerCase()}`;

/** "March 2026", in the language of `t`. */
export const monthTitle = ({ year, month }: Month, t: Translate) => `${t(monthNameKey(month))} ${year}`;

const WEEKDAYS = ['sunday', 'monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday'];

/** The key of a weekday's name; nothing when the date cannot be read. */
export function weekdayKey(date: string) {
  const day = parseDay(date);
  return day && `attendance.${WEEKDAYS[day.getDay()]}`;
}

/** "Mar 5", in English in every language. */
export function formatDateShort(date: string) {
  const day = parseDay(date);
  return day ? `${ENGLISH_MONTHS[day.getMonth()]?.slice(0, 3)} ${day.getDate()}` : date;
}

/** "Mar 5, 2026", in English in every language. */
export function formatDateMedium(date: string) {
  const day = parseDay(date);
  return day ? `${formatDateShort(date)}, ${day.getFullYear()}` : date;
}

/** "05 March 2026", in English in every language. */
export function formatDateLong(date: string) {
  const day = parseDay(date);
  if (!day) return date;
  return `${String(day.getDate()).padStart(2, '0')} ${ENGLISH_MONTHS[day.getMonth()]} ${day.getFullYear()}`;
}

/** "07/03/2026" for "2026-03-07". */
export const slashDate = (day: string) => day.replace(/^([^-]+)-([^-]+)-([^-]+)$/, '$3/$2/$1');

/** "2026-03-02" for "02/03/2026". */
export function toIsoDate(slashDate: string) {
  const parts = slashDate.split('/');
  return parts.length === 3 ? parts.reverse().join('-') : slashDate;
}

/** "Date - 7.3.2026" for "2026-03-07", in every language. */
export const plainDate = (day: string) => day.replace(/^([^-]+)-0?([^-]+)-0?([^-]+)$/, 'Date - $3.$2.$1');

/** "7.3.2026". */
export const formatDateDotDMY = (date: Date) => `${date.getDate()}.${date.getMonth() + 1}.${date.getFullYear()}`;

/** How monthly reports are dated: with today's date in the month that is still going on, else with the first of their month. */
export function formatHistoryAnchorDateDotDMY(date: Date, today = schoolNow()) {
  const firstDay = new Date(date.getFullYear(), date.getMonth(), 1);
  const isThisMonth = dayKey(firstDay).slice(0, 7) === dayKey(today).slice(0, 7);
  return formatDateDotDMY(isThisMonth ? today : firstDay);
}

/** "2:05 PM" for "14:05" or "14:05:00". A time that says AM or PM, and a text that is no time, stay as they are. */
export function formatTime(time: string | null | undefined): string {
  const [, hour, minutes] = /^\s*(\d{1,2}):(\d\d)(?!.*[ap]m)/i.exec(time ?? '') ?? [];
  if (!hour) return String(time ?? '');
  return `${Number(hour) % 12 || 12}:${minutes} ${Number(hour) < 12 ? 'AM' : 'PM'}`;
}

/** "09:05 AM" where `formatTime` writes "9:05 AM". */
export const formatTo12Hour = (time: string | null | undefined): string =>
  formatTime(time).replace(/^(\d):(?=.*[AP]M$)/, '0$1:');
