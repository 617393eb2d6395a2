import { moderateScale } from '@/theme';

/** What a finger hits for certain, on small screens too. */
export const TOUCH_SIZE = Math.max(44, moderateScale(44));

/** Lies under the white letters and drawings on the light ends of the page. */
export const SHADE = 'rgba(8, 47, 104, 0.5)';
export const DARK_BLUE = '#082F68';
