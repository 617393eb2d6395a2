import { parseDay } from './calendar';

const isReadable = (moment: Date | undefined): moment is Date => !!moment && !Number.isNaN(moment.getTime());

/** A bare date begins at the device's own midnight, and a time without a zone is the device's too. */
export function parseMoment(text: string | null | undefined): Date | undefined {
  const [, day, time] = /^\s*(\d{4}-\d\d-\d\d)(?:[T ](.+))?$/.exec(text ?? '') ?? [];
  // Not every phone reads more than three digits of a second.
  const moment = time ? new Date(`${day}T${time.replace(/(\.\d{3})\d+/, '$1')}`) : parseDay(day);
  return isReadable(moment) ? moment : undefined;
}
