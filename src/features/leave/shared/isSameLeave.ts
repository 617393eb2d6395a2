import { comparable } from '@/core/reading/comparable';
import { dayKey, parseDay } from '@/dates/calendar';

type Leave = { start_date: string; end_date: string; reason: string };

const factsOf = ({ start_date: start, end_date: end, reason }: Leave) =>
  JSON.stringify([...[start, end].map((day) => dayKey(parseDay(day) ?? new Date(0))), comparable(reason)]);

/** Whether a request at the school is the one that was sent. Somebody may ask again for what was refused before. */
export const isSameLeave = (known: Leave & { status: string }, sent: Leave) =>
  !/reject|cancel/i.test(known.status) && factsOf(known) === factsOf(sent);
