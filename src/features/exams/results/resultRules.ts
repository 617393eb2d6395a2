import { dayKey } from '@/dates/calendar';
import { parseMoment } from '@/dates/moments';
import type { StudentResult } from '../examTypes';

/** "03-07-2026" for "2026-03-07", month first. */
export function writeResultDate(date: string | undefined) {
  const moment = parseMoment(date);
  return moment ? dayKey(moment).replace(/^(\d+)-(.+)$/, '$2-$1') : '-';
}

/** A whole number, halves away from zero. */
export function writeScore(score: StudentResult['score']) {
  const value = Number.parseFloat(String(score));
  return Number.isNaN(value) ? '-' : String(Math.sign(value) * Math.round(Math.abs(value)));
}
