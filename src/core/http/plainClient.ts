import axios from 'axios';
import { store } from '@/platform/store';
import { ENV, STORAGE_KEYS } from '../session/config';

/**
 * Talks to the school without the rules of `client`: its requests are never held back, repaired or sent again. What
 * mends a session uses it, since it must not wait for itself.
 */
export async function createPlainClient(token?: string | null) {
  const headers = { Accept: 'application/json', 'Content-Type': 'application/json' };
  return axios.create({
    baseURL: (await store.getItem(STORAGE_KEYS.API_BASE_URL)) || ENV.API_BASE_URL,
    timeout: ENV.API_TIMEOUT,
    headers: token ? { ...headers, Authorization: `Bearer ${token}` } : headers,
  });
}
