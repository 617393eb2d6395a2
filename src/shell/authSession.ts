import { STORAGE_KEYS } from '@/core/session/config';
import { parseStored } from '@/core/session/storedSession';
import type { SessionUser } from '@/core/session/types';
import { store } from '@/platform/store';

const readText = (key: string) => store.getItem(key).catch(() => null);

export const saveAuthSession = (token: string, user: SessionUser) =>
  store.multiSet([
    [STORAGE_KEYS.AUTH_TOKEN, token],
    [STORAGE_KEYS.USER_DATA, JSON.stringify(user)],
  ]);

export async function getAuthSession() {
  const stored = await store.multiGet([STORAGE_KEYS.AUTH_TOKEN, STORAGE_KEYS.USER_DATA]).catch(() => null);
  return {
    token: stored?.[STORAGE_KEYS.AUTH_TOKEN] ?? null,
    user: parseStored<SessionUser>(stored?.[STORAGE_KEYS.USER_DATA]),
  };
}

export const clearAuthSession = () =>
  store.multiRemove([
    STORAGE_KEYS.AUTH_TOKEN,
    STORAGE_KEYS.REFRESH_TOKEN,
    STORAGE_KEYS.USER_DATA,
    STORAGE_KEYS.ACTIVE_ROLE,
    STORAGE_KEYS.API_BASE_URL,
  ]);

export const saveActiveRole = (role: string) => store.setItem(STORAGE_KEYS.ACTIVE_ROLE, role);
export const saveApiBaseUrl = (url: string) => store.setItem(STORAGE_KEYS.API_BASE_URL, url);

/** As stored, which may be a role name of the server; the session's own `getActiveRole` gives an `AppRole`. */
export const getActiveRole = () => readText(STORAGE_KEYS.ACTIVE_ROLE);
export const getApiBaseUrl = () => readText(STORAGE_KEYS.API_BASE_URL);
