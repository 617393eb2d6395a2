import { store } from '@/platform/store';
import { OWNER_KEYS, ownerIn } from './owner';
import { parseStored } from './storedSession';

/** What lies under one key: a value for each account that has written one. */
type ValuesByOwner = Record<string, unknown>;

async function readValues(keys: readonly string[]) {
  const stored = await store.multiGet([...keys, ...OWNER_KEYS]);
  const valuesOf = (key: string) => {
    const values = parseStored<ValuesByOwner>(stored[key]);
    return typeof values === 'object' ? values : null;
  };
  return { owner: ownerIn(stored), valuesOf };
}

let lastChange: Promise<unknown> = Promise.resolve();

/** Keeps drafts, pins and the like for each account and membership: nobody else on this phone finds them. */
export const ownedStore = {
  async read<Value>(key: string): Promise<Value | null> {
    const { owner, valuesOf } = await readValues([key]);
    return (valuesOf(key)?.[owner] as Value | undefined) ?? null;
  },

  /** All values under keys with this beginning, by the rest of their keys. */
  async readAll<Value>(beginning: string): Promise<Record<string, Value>> {
    const keys = (await store.getAllKeys()).filter((key) => key.startsWith(beginning));
    const { owner, valuesOf } = await readValues(keys);
    const values = keys.map((key) => [key.slice(beginning.length), valuesOf(key)?.[owner] as Value] as const);
    return Object.fromEntries(values.filter(([, value]) => value !== undefined));
  },

  write: (key: string, value: unknown) => ownedStore.change(key, () => value),

  /** Writes what `update` makes of the last value. Changes wait for each other, so that none is lost. */
  change<Value>(key: string, update: (last: Value | null) => unknown): Promise<void> {
    const change = lastChange.then(async () => {
      const { owner, valuesOf } = await readValues([key]);
      const last = valuesOf(key);
      const values = { ...last, [owner]: update((last?.[owner] as Value | undefined) ?? null) };
      const isEmpty = Object.values(values).every((value) => value === undefined);
      await (isEmpty ? store.removeItem(key) : store.setItem(key, JSON.stringify(values)));
    });
    lastChange = change.catch(() => undefined);
    return change;
  },

  remove: (key: string) => ownedStore.change(key, () => undefined),
};
