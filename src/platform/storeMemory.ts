import type { StoreMemory } from './storeMemoryType';

/** Kept replies are long and seldom read: they would only fill the memory of a cheap phone. */
const LONGEST_KEPT = 10_000;

const values = new Map<string, string | null>();

/** What has been read or written: nobody else writes to this app's store, and tokens lie in a slow part of it. */
export const storeMemory: StoreMemory = {
  has: (key) => values.has(key),
  get: (key) => values.get(key) ?? null,
  set(key, value) {
    if (!value || value.length <= LONGEST_KEPT) values.set(key, value);
  },
  delete: (key) => void values.delete(key),
  clear: () => values.clear(),
};
