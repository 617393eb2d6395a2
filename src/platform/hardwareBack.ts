import { BackHandler } from 'react-native';

/** Calls the listener when the phone's back key is pressed; true means that the press has been dealt with. */
export function onHardwareBack(listener: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
}
