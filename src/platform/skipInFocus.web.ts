import type { SkipInFocus } from './skipInFocusType';

export const skipInFocus: SkipInFocus = (isSkipped) => (node) =>
  void (node as unknown as HTMLElement | null)?.toggleAttribute('inert', isSkipped);
