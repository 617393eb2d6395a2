import { underWhite } from '@/theme';

/** Marks what leads to a payment and what is chosen there, in both themes. */
export const ACCENT = '#14B8A6';

/** The same below white letters. */
export const ACCENT_SURFACE = underWhite(ACCENT);
