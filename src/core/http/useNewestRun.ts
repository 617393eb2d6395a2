import { useCallback, useEffect, useRef } from 'react';

/**
 * For loads of many steps: what this gives begins a run, and tells it whether anybody still waits for it. That ends with the
 * next run, with another key, and when the screen closes.
 */
export function useNewestRun(key?: string) {
  const newest = useRef(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: what was begun for one key is of no use for another.
  useEffect(
    () => () => {
      newest.current += 1;
    },
    [key],
  );
  return useCallback(() => {
    const run = ++newest.current;
    return () => run === newest.current;
  }, []);
}
