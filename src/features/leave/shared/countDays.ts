import { parseDay } from '@/dates/calendar';

/** The number that a calendar day has in a count of days without summer time. */
const dayNumber = (day: Date) => Date.UTC(day.getFullYear(), day.getMonth(), day.getDate()) / 86_400_000;

/** From the first to the last day ("2026-03-02"), both included; nothing unless both are there and in order. */
export function countDays(first: string | undefined, last: string | undefined): number | undefined {
  const [start, end] = [parseDay(first), parseDay(last)];
  return start && end && start <= end ? dayNumber(end) - dayNumber(start) + 1 : undefined;
}
