import { isList } from '@/core/reading/listOf';
import { textOf } from '@/core/reading/readers';

const FEWEST_DIGITS = 6;
const isWholeNumber = (text: string) => text.replace(/\D/g, '').length >= FEWEST_DIGITS;

/** Each number once. Some entries hold several, which a phone would dial as a single long one. */
export function phonesOf(sent: unknown): string[] {
  const entries = isList(sent) ? Object.values(sent) : [sent];
  const numbers = entries.flatMap((entry) => {
    const text = textOf(entry);
    const parts = text.split(/[,;/\n]/);
    // "01 234567/8" names a second number by its last digit only.
    return parts.every(isWholeNumber) ? parts : text;
  });
  return [...new Set(numbers.map((number) => number.trim()).filter(Boolean))];
}
