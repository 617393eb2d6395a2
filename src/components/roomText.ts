import type { Translate } from '@/i18n/i18n';

/** "Room 101", whether the school calls it "101" or "Room 101"; "" where there is none. */
export function roomText(t: Translate, place: string) {
  const room = place.replace(/^(room\b|အခန်း)\s*/i, '');
  return room && t('teacher.todayClassRoom', { room });
}
