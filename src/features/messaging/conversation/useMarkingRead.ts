import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

function subscribe(onChange: () => void) {
  const subscription = AppState.addEventListener('change', onChange);
  return () => subscription.remove();
}
const isAppInFront = () => AppState.currentState !== 'background';

/**
 * Marks what has loaded as read, once for each load, given as an object of its own. Nobody sees what loads under another
 * screen or while the app is away: it is marked when they are back.
 */
export function useMarkingRead<Unread extends object>(
  unread: Unread | undefined,
  mark: (unread: Unread) => Promise<void>,
) {
  const isFocused = useIsFocused();
  const isInFront = useSyncExternalStore(subscribe, isAppInFront) && isFocused;
  const marked = useRef<Unread>(undefined);
  const latestMark = useRef(mark);
  latestMark.current = mark;
  useEffect(() => {
    if (!unread || !isInFront || marked.current === unread) return;
    marked.current = unread;
    // Another load tries again.
    latestMark.current(unread).catch(() => undefined);
  }, [unread, isInFront]);
}
