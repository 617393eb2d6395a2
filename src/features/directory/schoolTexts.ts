import { isList } from '@/core/session/listOf';
import type { PublicSchool, SchoolSummary } from './directoryTypes';

/** What a school is called in lists. */
export const listNameOf = ({ short_name, name }: SchoolSummary) => String(short_name || name || '');

/** Whether the query occurs in one of the texts; one of blanks only occurs in all. */
export function isFoundIn(texts: (string | null | undefined)[], query: string): boolean {
  const wanted = query.trim() && query.toLowerCase();
  return texts.some((text) => `${text ?? ''}`.toLowerCase().includes(wanted));
}

const FEWEST_DIGITS = 6;
const isWholeNumber = (text: string) => text.replace(/\D/g, '').length >= FEWEST_DIGITS;

/** Each number once. Some entries hold several, which a phone would dial as a single long one. */
export function phonesOf({ phones }: Pick<PublicSchool, 'phones'>): string[] {
  const entries = isList(phones) ? Object.values(phones) : [];
  const numbers = entries.flatMap((entry) => {
    const text = String(entry ?? '');
    const parts = text.split(/[,;/\n]/);
    // "01 234567/8" names a second number by its last digit only.
    return parts.every(isWholeNumber) ? parts : text;
  });
  return [...new Set(numbers.map((number) => number.trim()).filter(Boolean))];
}
