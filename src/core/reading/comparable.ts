import { numberOf } from './readers';

/** For whether the school has a text that was sent: forms change its line breaks, and some servers make a number of digits. */
export const comparable = (text: string) => numberOf(text) ?? text.replace(/\s+/g, ' ').trim();
