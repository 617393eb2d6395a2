import type { StoreMemory } from './storeMemoryType';

const remember = () => {};

/** A browser answers at once. Its other windows write to the same store, so each value is read anew. */
export const storeMemory: StoreMemory = {
  has: () => true,
  get: (key) => localStorage.getItem(key),
  set: remember,
  delete: remember,
  clear: remember,
};
