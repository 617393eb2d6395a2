import { schoolNow } from '@/dates/schoolClock';

/** The week as timetables compare it: Sunday is its last day. */
export const DAY_KEYS = ['monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday', 'sunday'] as const;

export type DayKey = (typeof DAY_KEYS)[number];
export type SlotStatus = 'completed' | 'ongoing' | 'upcoming';

export const getTodayKey = () => DAY_KEYS[(schoolNow().getDay() + 6) % 7] as DayKey;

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

/** Only weekdays are compared, never dates. */
export function computeSlotStatus(start: string, end: string, day: string): SlotStatus {
  const place = DAY_KEYS.indexOf(day as DayKey);
  const placeOfToday = DAY_KEYS.indexOf(getTodayKey());
  if (place < 0 || place > placeOfToday) return 'upcoming';
  if (place < placeOfToday) return 'completed';

  const [startMinute, endMinute] = [start, end].map(parseTimeToMinutes);
  const now = schoolNow();
  const minute = now.getHours() * 60 + now.getMinutes();
  if (startMinute == null || endMinute == null || minute < startMinute) return 'upcoming';
  return minute < endMinute ? 'ongoing' : 'completed';
}
