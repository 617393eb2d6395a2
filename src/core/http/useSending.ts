import { useCallback, useRef, useState } from 'react';
import { useIsOnItsWay, workAt } from './deliver';

/**
 * Runs one request at a time: a second tap that comes before the button is disabled does nothing. With the `place` of a
 * delivery it is also busy while another visit of the screen is at work, or has something on its way.
 */
export function useSending(place?: string) {
  const [isLoading, setIsLoading] = useState(false);
  const isRunning = useRef(false);
  const isOnItsWay = useIsOnItsWay(place);
  const send = useCallback(
    async (work: () => Promise<void>) => {
      if (isRunning.current) return;
      isRunning.current = true;
      setIsLoading(true);
      try {
        await (place ? workAt(place, work) : work());
      } finally {
        isRunning.current = false;
        setIsLoading(false);
      }
    },
    [place],
  );
  return { isLoading: isLoading || isOnItsWay, send };
}
