import { useEffect, useRef, useState } from 'react';
import { useIsOnItsWay } from './deliver';

/** Whoever left while something under this key was being sent, and came back, sees what becomes of it and of what follows. */
export function useAfterEarlierVisit(place: string, showOutcome: () => void) {
  const isOnItsWay = useIsOnItsWay(place);
  const [wasOnItsWay] = useState(isOnItsWay);
  const isAwaited = useRef(false);
  const latest = useRef(showOutcome);
  latest.current = showOutcome;
  useEffect(() => {
    if (isAwaited.current && !isOnItsWay) latest.current();
    isAwaited.current = wasOnItsWay && isOnItsWay;
  }, [wasOnItsWay, isOnItsWay]);
}
