import * as SecureStore from 'expo-secure-store';
import type { SecretStore } from './secretStoreType';

const SECRET_KEYS = new Set([
  '@tavenor_auth_token',
  '@tavenor_temp_auth_token',
  '@tavenor_refresh_token',
  'access_token',
  'refresh_token',
  'temp_access_token',
  'fcm_token',
]);

/** The device's secure store takes no "@" in a name. */
const nameOf = (key: string) => key.replace('@', '');

export const secretStore: SecretStore = {
  holds: (key) => SECRET_KEYS.has(key),
  get: (key) => SecureStore.getItemAsync(nameOf(key)),
  set: (key, value) => SecureStore.setItemAsync(nameOf(key), value),
  remove: (key) => SecureStore.deleteItemAsync(nameOf(key)),
};
