import { useCallback, useEffect, useRef } from 'react';

/**
 * For loads of many steps: what this gives begins a run, and tells it whether anybody still waits for it. That ends with the
 * next run, and when the screen closes.
 */
export function useNewestRun() {
  const newest = useRef(0);
  useEffect(
    () => () => {
      newest.current += 1;
    },
    [],
  );
  return useCallback(() => {
    const run = ++newest.current;
    return () => run === newest.current;
  }, []);
}
