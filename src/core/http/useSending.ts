import { useCallback, useRef, useState } from 'react';
import { useIsOnItsWay } from './deliver';

/**
 * Runs one request at a time: a second tap that comes before the button is disabled does nothing. With the `place` of a
 * delivery it is also busy while something is on its way that an earlier visit of the screen has sent.
 */
export function useSending(place?: string) {
  const [isLoading, setIsLoading] = useState(false);
  const isRunning = useRef(false);
  const isOnItsWay = useIsOnItsWay(place);
  const send = useCallback(async (work: () => Promise<void>) => {
    if (isRunning.current) return;
    isRunning.current = true;
    setIsLoading(true);
    try {
      await work();
    } finally {
      isRunning.current = false;
      setIsLoading(false);
    }
  }, []);
  return { isLoading: isLoading || isOnItsWay, send };
}
