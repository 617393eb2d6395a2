import { secretStore } from './secretStore';

jest.mock('expo-secure-store', () => {
  const spare = new Map<string, string>();
  /** Without a name of its own it is the first key, which this phone has damaged. */
  const under = (options?: object) => (options ? Promise.resolve(spare) : Promise.reject(new Error('Damaged')));
  return {
    getItemAsync: (name: string, options?: object) => under(options).then((values) => values.get(name) ?? null),
    setItemAsync: (name: string, value: string, options?: object) =>
      under(options).then((values) => void values.set(name, value)),
    deleteItemAsync: async (name: string, options?: object) => void (options && spare.delete(name)),
    clear: () => spare.clear(),
  };
});

it('goes on under another key where that of the phone is damaged', async () => {
  await expect(secretStore.get('token')).rejects.toThrow('Damaged');
  await secretStore.set('token', 'new');
  expect(await secretStore.get('token')).toBe('new');
  await secretStore.remove('token');
  await expect(secretStore.get('token')).rejects.toThrow('Damaged');
});
