import { useEffect } from 'react';
import type { KeyedLoad } from '@/core/http/useKeyedLoad';

const SHORTEST_SECONDS = 15;
const LONGEST_SECONDS = 24 * 60 * 60;
/** A phone's timer that is set for longer fires at once. */
const LONGEST_TIMER_MS = 2 ** 31 - 1;

/** The wait that a server asks for, else the usual one, within bounds. */
export function pollDelayMs(seconds: number | undefined, usualSeconds: number): number {
  const wanted = wantedSeconds(seconds, usualSeconds);
  return Math.min(Math.max(wanted, SHORTEST_SECONDS), LONGEST_SECONDS) * 1000;
}

/** The wait that a server asks for, however short or long. */
export const exactPollDelayMs = (seconds: number | undefined, usualSeconds: number) =>
  Math.min(wantedSeconds(seconds, usualSeconds) * 1000, LONGEST_TIMER_MS);

const wantedSeconds = (seconds = 0, usualSeconds: number) => (seconds > 0 ? seconds : usualSeconds);

/** Loads again so long after each load has ended, until the screen closes. Without a delay it never does. */
export function useTimedLoads(status: KeyedLoad<unknown>['status'], loadAgain: () => void, delayMs?: number) {
  useEffect(() => {
    if (status !== 'ready' || delayMs === undefined) return;
    const timer = setInterval(loadAgain, delayMs);
    return () => clearInterval(timer);
  }, [status, loadAgain, delayMs]);
}
