import { dayKey, parseDay } from './calendar';
import { atSchool } from './schoolClock';

const isReadable = (moment: Date | undefined): moment is Date => !!moment && !Number.isNaN(moment.getTime());

/** A bare date begins at the device's own midnight, and a time without a zone is the device's too. */
export function parseMoment(text: string | null | undefined): Date | undefined {
  const [, day, time] = /^\s*(\d{4}-\d\d-\d\d)(?:[T ](.+))?$/.exec(text ?? '') ?? [];
  // Not every phone reads more than three digits of a second.
  const moment = time ? new Date(`${day}T${time.replace(/(\.\d{3})\d+/, '$1')}`) : parseDay(day);
  return isReadable(moment) ? moment : undefined;
}

/** What the school's clocks showed then, to compare with `schoolNow`. A time without a zone is theirs already. */
export function parseSchoolTime(text: string | null | undefined): Date | undefined {
  const moment = parseMoment(text);
  return moment && /(Z|[+-]\d\d:?\d\d)\s*$/i.test(text ?? '') ? atSchool(moment) : moment;
}

/** The school's day of a date or a time stamp. What is neither stays as it is. */
export function schoolDay(text: string): string {
  const time = parseSchoolTime(text);
  return time ? dayKey(time) : text;
}
