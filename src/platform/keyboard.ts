import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ClosingKeyboardOnDrag } from './keyboardTypes';

/** How much of the window the keyboard covers: 0 while it is hidden. */
export function useKeyboardHeight(): number {
  const { bottom } = useSafeAreaInsets();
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
  // It is counted from the top of the system's navigation bar, which the window reaches behind.
  return height > 0 ? height + bottom : 0;
}

/** For a list with fields: a finger that drags it closes the keyboard. */
export const closingKeyboardOnDrag: ClosingKeyboardOnDrag = { keyboardDismissMode: 'on-drag' };
