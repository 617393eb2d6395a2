import { type Month, parseDay } from '@/dates/calendar';
import { formatHistoryAnchorDateDotDMY } from '@/dates/writtenDates';

/** Schools file reports under the UTC day on which they were written. */
export const utcToday = () => new Date().toISOString().slice(0, 10);

/** The date that a report shows; that of the month where its own day cannot be read. */
export const reportDate = (day: string | null | undefined, { year, month }: Month) =>
  formatHistoryAnchorDateDotDMY(parseDay(day) ?? new Date(year, month - 1, 1));
