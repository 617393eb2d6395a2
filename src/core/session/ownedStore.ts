import { store } from '@/platform/store';
import { OWNER_KEYS, ownerIn, parseStored, readOwner } from './storedSession';

type Owned<Value> = { owner: string; value: Value };

/** Keeps drafts, pins and the like of one account: whoever else signs in on this phone finds nothing under the key. */
export const ownedStore = {
  async read<Value>(key: string): Promise<Value | null> {
    const stored = await store.multiGet([key, ...OWNER_KEYS]);
    const owned = parseStored<Owned<Value>>(stored[key]);
    return owned?.owner === ownerIn(stored) ? owned.value : null;
  },

  async write(key: string, value: unknown): Promise<void> {
    const owned: Owned<unknown> = { owner: await readOwner(), value };
    await store.setItem(key, JSON.stringify(owned));
  },

  remove: (key: string) => store.removeItem(key),
};
