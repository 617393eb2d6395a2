import { store } from '@/platform/store';
import { OWNER_KEYS, ownerIn } from './owner';
import { parseStored } from './storedSession';

/** What lies under one key: a value for each account that has written one. */
type ValuesByOwner = Record<string, unknown>;

async function readValues(key: string) {
  const stored = await store.multiGet([key, ...OWNER_KEYS]);
  const values = parseStored<ValuesByOwner>(stored[key]);
  return { owner: ownerIn(stored), values: typeof values === 'object' ? values : null };
}

let lastChange: Promise<unknown> = Promise.resolve();

/** Keeps drafts, pins and the like for each account and membership: nobody else on this phone finds them. */
export const ownedStore = {
  async read<Value>(key: string): Promise<Value | null> {
    const { owner, values } = await readValues(key);
    return (values?.[owner] as Value | undefined) ?? null;
  },

  write: (key: string, value: unknown) => ownedStore.change(key, () => value),

  /** Writes what `update` makes of the last value. Changes wait for each other, so that none is lost. */
  change<Value>(key: string, update: (last: Value | null) => unknown): Promise<void> {
    const change = lastChange.then(async () => {
      const { owner, values } = await readValues(key);
      const value = update((values?.[owner] as Value | undefined) ?? null);
      await store.setItem(key, JSON.stringify({ ...values, [owner]: value }));
    });
    lastChange = change.catch(() => undefined);
    return change;
  },

  remove: (key: string) => ownedStore.change(key, () => undefined),
};
