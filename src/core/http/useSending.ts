import { useCallback, useRef, useState } from 'react';
import { useIsOnItsWay, workAt } from './deliver';

/**
 * Runs one request at a time: a second tap that comes before the button is disabled does nothing. With the `place` of a
 * delivery that holds for all visits of the screen together: it is busy while one of them is at work, or has something on
 * its way.
 */
export function useSending(place?: string) {
  const [isRunning, setIsRunning] = useState(false);
  const hasBegun = useRef(false);
  const isOnItsWay = useIsOnItsWay(place);
  const send = useCallback(
    async (work: () => Promise<void>) => {
      if (place) return workAt(place, work);
      if (hasBegun.current) return;
      hasBegun.current = true;
      setIsRunning(true);
      try {
        await work();
      } finally {
        hasBegun.current = false;
        setIsRunning(false);
      }
    },
    [place],
  );
  return { isLoading: isRunning || isOnItsWay, send };
}
