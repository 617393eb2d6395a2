import { useSyncExternalStore } from 'react';
import { Keyboard } from 'react-native';
import type { ClosingKeyboardOnDrag } from './keyboardTypes';

const subscribe = (onChange: () => void) => {
  window.visualViewport?.addEventListener('resize', onChange);
  return () => window.visualViewport?.removeEventListener('resize', onChange);
};

/** A browser only says how much of the window it leaves; enlarging the page leaves less too. */
const readHeight = () => {
  const { height = window.innerHeight, scale = 1 } = window.visualViewport ?? {};
  return Math.max(0, Math.round(window.innerHeight - height * scale));
};

export const useKeyboardHeight = (): number => useSyncExternalStore(subscribe, readHeight, () => 0);

/** The browser's list would take every scrolling for a drag, also that to the next field. */
export const closingKeyboardOnDrag: ClosingKeyboardOnDrag = { onTouchMove: Keyboard.dismiss };
