import type { SkipInFocus } from './skipInFocusType';

/** `aria-hidden` is enough for a phone. */
export const skipInFocus: SkipInFocus = () => undefined;
