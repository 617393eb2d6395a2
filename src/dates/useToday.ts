import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';
import { todayKey } from './calendar';

function subscribe(onChange: () => void) {
  const subscription = AppState.addEventListener('change', onChange);
  return () => subscription.remove();
}

/** Today's key. A phone sleeps with a screen open and wakes on another day. */
export const useToday = () => useSyncExternalStore(subscribe, todayKey);
