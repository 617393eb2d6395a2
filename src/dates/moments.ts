import { dayKey, parseDay } from './calendar';
import { atSchool } from './schoolClock';

/**
 * What the school's clocks showed at the moment that a text names, to compare with `schoolNow`. A bare date begins at their
 * midnight, and a time without a zone is theirs already.
 */
export function parseMoment(text: string | null | undefined): Date | undefined {
  const [, day, time] = /^\s*(\d{4}-\d\d-\d\d)(?:[T ](.+))?$/.exec(text ?? '') ?? [];
  if (!time) return parseDay(day);
  // Not every phone reads more than three digits of a second, and none a zone such as "+00".
  const clock = time.replace(/(\.\d{3})\d+/, '$1').replace(/[+-]\d\d$/, '$&:00');
  const moment = new Date(`${day}T${clock}`);
  if (Number.isNaN(moment.getTime())) return undefined;
  return /(Z|[+-]\d\d:?\d\d)\s*$/i.test(clock) ? atSchool(moment) : moment;
}

/** The school's day of a date, of a time stamp, or of a date with more behind it. What is none of these stays as it is. */
export function schoolDay(text: string): string {
  const moment = parseMoment(text) ?? parseDay(text);
  return moment ? dayKey(moment) : text;
}

/** "2026-03-02T08:05:00": a moment in the school's own time, as `parseMoment` reads it. */
export const timeStampOf = (moment: Date) => `${dayKey(moment)}T${moment.toTimeString().slice(0, 8)}`;
