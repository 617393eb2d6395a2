import { useEffect, useState } from 'react';

const LONGEST_WAIT_MS = 1000;

/** Whether something has been awaited for so long that the rest should be shown without it. */
export function useHasWaited(isWaiting: boolean) {
  const [hasWaited, setHasWaited] = useState(false);
  useEffect(() => {
    if (!isWaiting) return;
    const timer = setTimeout(() => setHasWaited(true), LONGEST_WAIT_MS);
    return () => {
      clearTimeout(timer);
      setHasWaited(false);
    };
  }, [isWaiting]);
  return hasWaited;
}
