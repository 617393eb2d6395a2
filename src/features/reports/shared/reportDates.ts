import { type Month, parseDay } from '@/dates/calendar';
import { formatHistoryAnchorDateDotDMY } from '@/dates/writtenDates';

/** The date that a report shows; that of the month where its own day cannot be read. */
export const reportDate = (day: string | null | undefined, { year, month }: Month) =>
  formatHistoryAnchorDateDotDMY(parseDay(day) ?? new Date(year, month - 1, 1));
