import { underWhite } from '@/theme';

const BLUE = '#2563EB';

/** The colour that a record or a push message brings, if any. */
export const accentOf = (color: unknown, fallback: string) => (typeof color === 'string' && color.trim()) || fallback;

/** Six digits of a colour, with or without two more for how much shines through. Blue where the text is no such colour. */
export const tintOf = (color: string, alpha = '') => (/^#[0-9a-f]{6}/i.exec(color)?.[0] ?? BLUE) + alpha;

/** For what carries white letters. */
export const solidAccent = (color: unknown, fallback: string) => underWhite(tintOf(accentOf(color, fallback)));
