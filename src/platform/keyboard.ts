import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import type { ClosingKeyboardOnDrag } from './keyboardTypes';

/** How much of the window the keyboard covers: 0 while it is hidden. */
export function useKeyboardHeight(): number {
  const [height, setHeight] = useState(0);
  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => setHeight(endCoordinates.height)),
      Keyboard.addListener('keyboardDidHide', () => setHeight(0)),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);
  return height;
}

/** For a list with fields: a finger that drags it closes the keyboard. */
export const closingKeyboardOnDrag: ClosingKeyboardOnDrag = { keyboardDismissMode: 'on-drag' };
