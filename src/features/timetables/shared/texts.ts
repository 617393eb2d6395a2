import type { Translate } from '@/i18n/i18n';

export const joinFilled = (texts: (string | null | undefined)[], separator: string) =>
  texts.filter(Boolean).join(separator);

/** Some schools call their rooms "101", others "Room 101". */
const withoutWordForRoom = (room: string) => room.replace(/^(room\b|အခန်း)\s*/i, '');

/** "Room 101 • 08:30 - 09:15", as far as it is known. */
export function describePlaceAndTime(t: Translate, place: string, start: string, end: string) {
  const room = withoutWordForRoom(place);
  return joinFilled([room && t('teacher.todayClassRoom', { room }), start && end && `${start} - ${end}`], ' • ');
}
