import type { Translate } from '@/i18n/i18n';

/** Servers also send numbers and nulls where texts belong. */
export const textOf = (value: unknown) => String(value ?? '').trim();

export const joinFilled = (texts: (string | null | undefined)[], separator: string) =>
  texts.filter(Boolean).join(separator);

/** "Room 101 • 08:30 - 09:15", as far as it is known. */
export const describePlaceAndTime = (t: Translate, room: string, start: string, end: string) =>
  joinFilled([room && t('teacher.todayClassRoom', { room }), start && end && `${start} - ${end}`], ' • ');
