import type { OtherWindows } from './otherWindowsType';

/** A little less than a request waits for its answer. */
const LONGEST_WAIT_MS = 25_000;
/** What the last window has written takes a moment to reach the next one. */
const STORAGE_DELAY_MS = 100;

// Browsers lack `navigator.locks` where the app doesn't come over a secure connection.
export const otherWindows: OtherWindows = {
  onChange(listener) {
    const tell = ({ key, oldValue, newValue }: StorageEvent) => listener(key, oldValue, newValue);
    window.addEventListener('storage', tell);
    return () => window.removeEventListener('storage', tell);
  },
  takeTurns: async (name, work) => {
    if (!navigator.locks) return work();
    // Where the first window hangs, the others must not wait for each other as well. Older iPhones lack `AbortSignal.timeout`.
    const waiting = new AbortController();
    setTimeout(() => waiting.abort(), LONGEST_WAIT_MS);
    const workLater = async () => {
      await new Promise((resolve) => setTimeout(resolve, STORAGE_DELAY_MS));
      return work();
    };
    return navigator.locks.request(`tavenor ${name}`, { signal: waiting.signal }, workLater).catch((error) => {
      // The browser's own words about it would reach the user.
      throw error.name === 'AbortError' ? new Error() : error;
    });
  },
  workAlone: async (name, work) =>
    navigator.locks
      ? navigator.locks.request(`tavenor ${name}`, { ifAvailable: true }, (lock) => (lock ? work() : undefined))
      : work(),
};
