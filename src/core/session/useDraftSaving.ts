import { useEffect } from 'react';

/** A moment after the last key: marks are typed quickly, one after the other. */
const SAVING_DELAY_MS = 400;

/** Saves what is being typed a moment after each change, and when its screen closes. `save` must stay the same function. */
export function useDraftSaving(draft: unknown, save: () => Promise<void>) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: every key puts the saving off.
  useEffect(() => {
    const timer = setTimeout(save, SAVING_DELAY_MS);
    return () => clearTimeout(timer);
  }, [draft, save]);
  useEffect(() => () => void save(), [save]);
}
