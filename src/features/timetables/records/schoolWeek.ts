import { dayKey } from '@/dates/calendar';
import { formatDateMedium, formatDateShort } from '@/dates/writtenDates';

/** The Sunday and the Saturday of the week that lies so many weeks after that of `today`, such as "2025-01-05". */
export function schoolWeek(today: string, weeksLater: number) {
  const day = new Date(`${today}T00:00`);
  const sunday = day.getDate() - day.getDay() + weeksLater * 7;
  const [start, end] = [sunday, sunday + 6].map((date) => dayKey(new Date(day.getFullYear(), day.getMonth(), date)));
  return { start, end } as { start: string; end: string };
}

/** "Jan 5 - 11, 2025", "Jan 26 - Feb 1, 2025" or "Dec 29, 2024 - Jan 4, 2025". */
export function describeWeek({ start, end }: ReturnType<typeof schoolWeek>) {
  const lastDay = formatDateMedium(end);
  if (start.slice(0, 4) !== end.slice(0, 4)) return `${formatDateMedium(start)} - ${lastDay}`;
  const isOneMonth = start.slice(0, 7) === end.slice(0, 7);
  return `${formatDateShort(start)} - ${isOneMonth ? lastDay.replace(/^\S+ /, '') : lastDay}`;
}
