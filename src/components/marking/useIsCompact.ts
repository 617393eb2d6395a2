import { useWindowDimensions } from 'react-native';
import { useKeyboardHeight } from '@/platform/keyboard';

/** Some browsers make the window smaller in place of laying the keyboard over it. */
const LOW_WINDOW = 450;

/** Whether what stands above the rows has to leave room for the keyboard. */
export function useIsCompact() {
  const isKeyboardOpen = useKeyboardHeight() > 0;
  return useWindowDimensions().height < LOW_WINDOW || isKeyboardOpen;
}
