import AsyncStorage from '@react-native-async-storage/async-storage';
import { secretStore } from './secretStore';
import { storeMemory } from './storeMemory';

type Entry = readonly [key: string, value: string];
type Stored = Record<string, string | null>;

// Everything goes through one line, so writes to a key are applied in the order in which they were issued,
// and a read sees every write issued before it, wherever the value lies.
let lastInLine: Promise<unknown> = Promise.resolve();
function inLine<Result>(work: () => Promise<Result>): Promise<Result> {
  const result = lastInLine.then(work);
  lastInLine = result.catch(() => undefined);
  return result;
}

const split = (keys: readonly string[]) => ({
  secret: keys.filter(secretStore.holds),
  ordinary: keys.filter((key) => !secretStore.holds(key)),
});

async function readFromDevice(keys: readonly string[]) {
  const { secret, ordinary } = split(keys);
  const [secrets, others] = await Promise.all([
    Promise.all(secret.map(async (key) => [key, await secretStore.get(key)] as const)),
    ordinary.length ? AsyncStorage.multiGet(ordinary) : [],
  ]);
  return [...secrets, ...others];
}

/** What a write leaves behind that fails half-way is not known, so it is forgotten first. */
async function remember(entries: readonly (readonly [string, string | null])[], write: () => Promise<void>) {
  for (const [key] of entries) storeMemory.delete(key);
  await write();
  for (const [key, value] of entries) storeMemory.set(key, value);
}

/** What the device keeps, as texts under names. Tokens lie where only this app can read them. */
export const store = {
  async getItem(key: string): Promise<string | null> {
    return (await store.multiGet([key]))[key] ?? null;
  },

  multiGet: (keys: readonly string[]): Promise<Stored> =>
    inLine(async () => {
      const known = keys.filter(storeMemory.has).map((key) => [key, storeMemory.get(key)] as const);
      const read = await readFromDevice(keys.filter((key) => !storeMemory.has(key)));
      for (const [key, value] of read) storeMemory.set(key, value);
      return Object.fromEntries([...known, ...read]);
    }),

  /** The values, if none of them has to be waited for. */
  peek(keys: readonly string[]): Stored | undefined {
    try {
      return keys.every(storeMemory.has)
        ? Object.fromEntries(keys.map((key) => [key, storeMemory.get(key)]))
        : undefined;
    } catch {
      // A browser can be told to keep its store from the page.
      return undefined;
    }
  },

  /** Reads what `peek` could not give yet. */
  preload: (keys: readonly string[]): Promise<unknown> =>
    store.multiGet(keys.filter((key) => !storeMemory.has(key))).catch(() => undefined),

  setItem: (key: string, value: string) => store.multiSet([[key, value]]),

  multiSet: (entries: readonly Entry[]): Promise<void> =>
    inLine(() =>
      remember(entries, async () => {
        const ordinary = entries.filter(([key]) => !secretStore.holds(key));
        if (ordinary.length) await AsyncStorage.multiSet(ordinary.map(([key, value]) => [key, value]));
        for (const [key, value] of entries) if (secretStore.holds(key)) await secretStore.set(key, value);
      }),
    ),

  removeItem: (key: string) => store.multiRemove([key]),

  multiRemove: (keys: readonly string[]): Promise<void> =>
    inLine(() =>
      remember(
        keys.map((key) => [key, null]),
        async () => {
          const { secret, ordinary } = split(keys);
          for (const key of secret) await secretStore.remove(key);
          if (ordinary.length) await AsyncStorage.multiRemove(ordinary);
        },
      ),
    ),

  getAllKeys: (): Promise<readonly string[]> => inLine(() => AsyncStorage.getAllKeys()),
};
