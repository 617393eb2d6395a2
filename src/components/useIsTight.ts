import { Dimensions, useWindowDimensions } from 'react-native';

/** With letters of the usual size. */
const LOW_SCREEN = 600;

/** Whether what stands still above a page would leave it no room, as large letters do on a small phone: then it scrolls along. */
export function useIsTight() {
  const { fontScale } = useWindowDimensions();
  // Not the window: in browsers the keyboard makes it smaller.
  return Dimensions.get('screen').height / fontScale < LOW_SCREEN;
}
