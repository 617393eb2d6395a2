import AsyncStorage from '@react-native-async-storage/async-storage';
import { secretStore } from './secretStore';

type Entry = readonly [key: string, value: string];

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

/** What the device keeps, as texts under names. Tokens lie where only this app can read them. */
export const store = {
  async getItem(key: string): Promise<string | null> {
    return (await store.multiGet([key]))[key] ?? null;
  },

  multiGet: (keys: readonly string[]): Promise<Record<string, string | null>> =>
    inLine(async () => {
      const { secret, ordinary } = split(keys);
      const [secrets, others] = await Promise.all([
        Promise.all(secret.map(async (key) => [key, await secretStore.get(key)] as const)),
        ordinary.length ? AsyncStorage.multiGet(ordinary) : [],
      ]);
      return Object.fromEntries([...secrets, ...others]);
    }),

  setItem: (key: string, value: string) => store.multiSet([[key, value]]),

  multiSet: (entries: readonly Entry[]): Promise<void> =>
    inLine(async () => {
      const ordinary = entries.filter(([key]) => !secretStore.holds(key));
      if (ordinary.length) await AsyncStorage.multiSet(ordinary.map(([key, value]) => [key, value]));
      for (const [key, value] of entries) if (secretStore.holds(key)) await secretStore.set(key, value);
    }),

  removeItem: (key: string) => store.multiRemove([key]),

  multiRemove: (keys: readonly string[]): Promise<void> =>
    inLine(async () => {
      const { secret, ordinary } = split(keys);
      for (const key of secret) await secretStore.remove(key);
      if (ordinary.length) await AsyncStorage.multiRemove(ordinary);
    }),

  getAllKeys: (): Promise<readonly string[]> => inLine(() => AsyncStorage.getAllKeys()),
};
