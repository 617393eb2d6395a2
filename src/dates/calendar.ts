import { schoolNow } from './schoolClock';

/** A month of the calendar; January is 1. */
export type Month = { year: number; month: number };

const twoDigits = (number: number) => String(number).padStart(2, '0');

/** "2026-03-02" for the day that a date shows, as those of `schoolNow` do: in UTC it may be another. Keys sort as text. */
export const dayKey = (date: Date) =>
  `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;

/** Sorts such keys, the earliest first. Phones take ten times as long over `localeCompare`. */
export const compareDays = (a: string, b: string) => Number(a > b) - Number(a < b);

/** The school's day: whatever counts for a day counts for this one. */
export const todayKey = () => dayKey(schoolNow());

/** Some servers keep a date as the school's midnight, which they write in UTC: it then names the evening before. */
const SCHOOL_MIDNIGHT = /[T ]17:30:00(\.0+)? ?(Z|UTC|[+-]00(:?00)?)$/;

/**
 * Local midnight of the calendar day that a text names ("2026-03-02", perhaps with a time behind it), in every time
 * zone the same day. Nothing when the text names none.
 */
export function parseDay(text: string | null | undefined): Date | undefined {
  const written = String(text).trim();
  const [, year, month, day] = /^(\d{4})-(\d\d)-(\d\d)(?!\d)/.exec(written) ?? [];
  const date = new Date(Number(year), Number(month) - 1, Number(day));
  // 31 February would otherwise become a day in March.
  if (dayKey(date) !== `${year}-${month}-${day}`) return undefined;
  if (SCHOOL_MIDNIGHT.test(written)) date.setDate(date.getDate() + 1);
  return date;
}

/** "2026-03". */
export const monthKey = ({ year, month }: Month) => `${year}-${twoDigits(month)}`;

export const monthOf = (date: Date): Month => ({ year: date.getFullYear(), month: date.getMonth() + 1 });

/** The month that the school's day lies in. */
export const currentMonth = () => monthOf(schoolNow());

/** The month so many months later, or earlier when `steps` is negative. */
export const stepMonth = ({ year, month }: Month, steps: number) => monthOf(new Date(year, month - 1 + steps, 1));

/** The days of a month in rows of seven, with `null` before the first; the last row ends with the month. */
export function monthWeeks({ year, month }: Month, firstWeekday: 'sunday' | 'monday'): (number | null)[][] {
  const firstDay = new Date(year, month - 1, 1).getDay();
  const blanks = firstWeekday === 'sunday' ? firstDay : (firstDay + 6) % 7;
  const days = new Date(year, month, 0).getDate();
  const cells = Array.from({ length: blanks + days }, (_, index) => (index < blanks ? null : index - blanks + 1));
  return Array.from({ length: Math.ceil(cells.length / 7) }, (_, week) => cells.slice(week * 7, week * 7 + 7));
}
