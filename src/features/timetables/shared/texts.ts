import { roomText } from '@/components/roomText';
import type { Translate } from '@/i18n/i18n';

export const joinFilled = (texts: (string | null | undefined)[], separator: string) =>
  texts.filter(Boolean).join(separator);

/** "Room 101 • 08:30 - 09:15", as far as it is known. */
export function describePlaceAndTime(t: Translate, place: string, start: string, end: string) {
  return joinFilled([roomText(t, place), start && end && `${start} - ${end}`], ' • ');
}
