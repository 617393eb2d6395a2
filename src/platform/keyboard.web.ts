import { useSyncExternalStore } from 'react';
import { Keyboard } from 'react-native';
import type { ClosingKeyboardOnDrag } from './keyboardTypes';

const EVENTS = ['resize', 'scroll'] as const;

const subscribe = (onChange: () => void) => {
  for (const event of EVENTS) window.visualViewport?.addEventListener(event, onChange);
  return () => {
    for (const event of EVENTS) window.visualViewport?.removeEventListener(event, onChange);
  };
};

/**
 * A browser only says how much of the window it leaves; enlarging the page leaves less too. An iPhone also moves the page up
 * to the field: what has moved already needs no more room.
 */
const readHeight = () => {
  const { height = window.innerHeight, offsetTop = 0, scale = 1 } = window.visualViewport ?? {};
  return Math.max(0, Math.round(window.innerHeight - offsetTop - height * scale));
};

export const useKeyboardHeight = (): number => useSyncExternalStore(subscribe, readHeight, () => 0);

/** The browser's list would take every scrolling for a drag, also that to the next field. */
export const closingKeyboardOnDrag: ClosingKeyboardOnDrag = { onTouchMove: Keyboard.dismiss };
