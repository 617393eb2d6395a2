import { useCallback, useRef, useState } from 'react';

/** Runs one request at a time: a second tap that comes before the button is disabled does nothing. */
export function useSending() {
  const [isLoading, setIsLoading] = useState(false);
  const isRunning = useRef(false);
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
  return { isLoading, send };
}
