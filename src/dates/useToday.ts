import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';
import { todayKey } from './calendar';
import { onClockSet } from './schoolClock';

function subscribe(onChange: () => void) {
  const subscription = AppState.addEventListener('change', onChange);
  const timer = setInterval(onChange, 60_000);
  const stop = onClockSet(onChange);
  return () => {
    stop();
    subscription.remove();
    clearInterval(timer);
  };
}

/** The school's day. A phone sleeps with a screen open and wakes on another one, or lies on a desk past midnight. */
export const useToday = () => useSyncExternalStore(subscribe, todayKey);
