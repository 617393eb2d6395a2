import { dayKey } from '@/dates/calendar';
import { parseMoment } from '@/dates/moments';

/** "03-07-2026" for "2026-03-07", month first. */
export function writeResultDate(date: string) {
  const moment = parseMoment(date);
  return moment ? dayKey(moment).replace(/^(\d+)-(.+)$/, '$2-$1') : '-';
}

/** A whole number, halves away from zero. */
export const writeScore = (score: number | undefined) =>
  score === undefined ? '-' : String(Math.sign(score) * Math.round(Math.abs(score)));
