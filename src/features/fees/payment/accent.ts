import { underWhite } from '@/theme';

/** Marks what is chosen on this screen, in both themes. */
export const ACCENT = '#14B8A6';

/** The same below white letters. */
export const ACCENT_SURFACE = underWhite(ACCENT);
