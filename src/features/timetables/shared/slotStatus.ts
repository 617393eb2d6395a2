import { schoolNow } from '@/dates/schoolClock';
import { hexColorOf } from '@/features/classes/shared/classColors';

/** The week as timetables compare it: Sunday is its last day. */
export const DAY_KEYS = ['monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday', 'sunday'] as const;

export type DayKey = (typeof DAY_KEYS)[number];
export type SlotStatus = 'completed' | 'ongoing' | 'upcoming';

export const getTodayKey = () => DAY_KEYS[(schoolNow().getDay() + 6) % 7] as DayKey;

/** For a code such as "TUE". */
export const dayOfCode = (code: string) => DAY_KEYS.find((key) => key.slice(0, 3) === code.trim().toLowerCase());

/** The day that a server means by "Tuesday", "Tues." or "TUE". What names no day stays as it is. */
export function normalizeDayKey(name = '', code = '') {
  const word = name.trim().toLowerCase();
  return dayOfCode(code) ?? dayOfCode(word.slice(0, 3)) ?? (word || 'monday');
}

/** Minutes after midnight, of "08:30" as of "8:30 AM". */
export function parseTimeToMinutes(time: string | null | undefined): number | null {
  const text = String(time ?? '').toUpperCase();
  const [hours = '', minutes = ''] = text.replace(/\s*[AP]M\s*/, '').split(':');
  let hour = Number.parseInt(hours, 10);
  const minute = Number.parseInt(minutes.replace(/\D/g, ''), 10);
  if (Number.isNaN(hour + minute)) return null;
  if (text.includes('PM') && hour !== 12) hour += 12;
  if (text.includes('AM') && hour === 12) hour = 0;
  return hour * 60 + minute;
}

/** "--" where that cannot be said. */
export function minutesBetween(start: string, end: string) {
  const minutes = (parseTimeToMinutes(end) ?? Number.NaN) - (parseTimeToMinutes(start) ?? Number.NaN);
  return minutes > 0 ? minutes : '--';
}

/** In minutes after midnight. */
export function getCurrentTime() {
  const now = schoolNow();
  return now.getHours() * 60 + now.getMinutes();
}

/** Only weekdays are compared, never dates. */
export function computeSlotStatus(start: string, end: string, day: string): SlotStatus {
  const place = DAY_KEYS.indexOf(day as DayKey);
  const placeOfToday = DAY_KEYS.indexOf(getTodayKey());
  if (place < 0 || place > placeOfToday) return 'upcoming';
  if (place < placeOfToday) return 'completed';

  const [startMinute, endMinute] = [start, end].map(parseTimeToMinutes);
  const minute = getCurrentTime();
  if (startMinute == null || endMinute == null || minute < startMinute) return 'upcoming';
  return minute < endMinute ? 'ongoing' : 'completed';
}

const wordOf = (text = '') => text.trim().toUpperCase();

/** By the code and the name of what is taught. */
export const isBreakSlot = (code?: string, name?: string) =>
  ['BRE', 'BRK', 'BREAK'].includes(wordOf(code)) || wordOf(name).includes('BREAK');

export const isEmptySlot = (code?: string, name?: string) =>
  ['-', 'N/A'].includes(wordOf(code)) || ['', 'N/A'].includes(wordOf(name));

/** The colour moved 90 % of the way to white. */
export function generateBgColor(color: string) {
  const channels = hexColorOf(color)?.match(/[\da-f]{2}/gi);
  if (!channels) return '#E6F7F5';
  return `rgb(${channels.map((channel) => Math.round((Number.parseInt(channel, 16) + 9 * 255) / 10)).join(', ')})`;
}
