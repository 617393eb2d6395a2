import { STORAGE_KEYS } from '@/core/session/config';
import { secretStore } from './secretStore';
import { store } from './store';

const TOKEN = STORAGE_KEYS.AUTH_TOKEN;

afterEach(() => jest.restoreAllMocks());

it('asks the phone only for what it has neither read nor written yet', async () => {
  await secretStore.set(TOKEN, 'from the last start');
  const ask = jest.spyOn(secretStore, 'get');
  expect(store.peek([TOKEN])).toBeUndefined();
  expect([await store.getItem(TOKEN), await store.getItem(TOKEN)]).toEqual([
    'from the last start',
    'from the last start',
  ]);
  await store.setItem(TOKEN, 'new');
  expect(store.peek([TOKEN])).toEqual({ [TOKEN]: 'new' });
  await store.removeItem(TOKEN);
  expect(await store.getItem(TOKEN)).toBeNull();
  expect(ask).toHaveBeenCalledTimes(1);
});

it('asks again after a write that failed', async () => {
  await store.setItem(TOKEN, 'old');
  jest.spyOn(secretStore, 'set').mockRejectedValue(new Error('The device is full'));
  await expect(store.setItem(TOKEN, 'new')).rejects.toThrow('The device is full');
  expect(await store.getItem(TOKEN)).toBe('old');
});
