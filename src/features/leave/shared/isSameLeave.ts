import { dayKey, parseDay } from '@/dates/calendar';

type Leave = { start_date: string; end_date: string };

const daysOf = ({ start_date: start, end_date: end }: Leave) =>
  [start, end].map((day) => dayKey(parseDay(day) ?? new Date(0))).join();

/**
 * Whether a new request at the school is the one that was sent. Servers cut reasons and write their signs in another way, but
 * they keep the days. Somebody may ask again for what was refused before.
 */
export const isSameLeave = (known: Leave & { status: string }, sent: Leave) =>
  !/reject|cancel/i.test(known.status) && daysOf(known) === daysOf(sent);
