import * as SecureStore from 'expo-secure-store';
import { PLAIN_KEYS, STORAGE_KEYS } from '@/core/session/config';
import type { SecretStore } from './secretStoreType';

const SECRET_KEYS = new Set<string>([
  STORAGE_KEYS.AUTH_TOKEN,
  STORAGE_KEYS.TEMP_AUTH_TOKEN,
  STORAGE_KEYS.REFRESH_TOKEN,
  PLAIN_KEYS.ACCESS_TOKEN,
  PLAIN_KEYS.REFRESH_TOKEN,
  PLAIN_KEYS.TEMP_ACCESS_TOKEN,
  'fcm_token',
]);

/** The device's secure store takes no "@" in a name. */
const nameOf = (key: string) => key.replace('@', '');

/** Some phones damage the key that encrypts: it then takes no value any more. Under another name they make a new one. */
const SPARE_KEY = { keychainService: 'spare' };

export const secretStore: SecretStore = {
  holds: (key) => SECRET_KEYS.has(key),

  async get(key) {
    const value = SecureStore.getItemAsync(nameOf(key));
    const found = (await value.catch(() => null)) ?? (await SecureStore.getItemAsync(nameOf(key), SPARE_KEY));
    return found ?? value;
  },

  async set(key, value) {
    try {
      await SecureStore.setItemAsync(nameOf(key), value);
    } catch {
      await SecureStore.setItemAsync(nameOf(key), value, SPARE_KEY);
      // An older value would be found first.
      await SecureStore.deleteItemAsync(nameOf(key));
    }
  },

  async remove(key) {
    await Promise.all([SecureStore.deleteItemAsync(nameOf(key)), SecureStore.deleteItemAsync(nameOf(key), SPARE_KEY)]);
  },
};
