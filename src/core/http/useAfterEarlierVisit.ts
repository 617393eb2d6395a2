import { useEffect, useRef } from 'react';
import { useIsOnItsWay } from './deliver';

/** Whoever left while something under this key was being sent, and came back, is to see what has become of it. */
export function useAfterEarlierVisit(place: string, showOutcome: () => void) {
  const isOnItsWay = useIsOnItsWay(place);
  const isAwaited = useRef(isOnItsWay);
  const latest = useRef(showOutcome);
  latest.current = showOutcome;
  useEffect(() => {
    if (!isAwaited.current || isOnItsWay) return;
    isAwaited.current = false;
    latest.current();
  }, [isOnItsWay]);
}
