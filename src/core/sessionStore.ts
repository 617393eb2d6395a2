import { store } from '@/platform/store';
import { PLAIN_KEYS, STORAGE_KEYS } from './config';
import { normalizeAppSessionRole } from './roles';
import type { AppRole, SessionUser } from './types';

export function parseStored<Value>(text: string | null | undefined): Value | null {
  try {
    return JSON.parse(text ?? 'null');
  } catch {
    return null;
  }
}

export async function getAuthToken(): Promise<string | null> {
  try {
    return (await store.getItem(STORAGE_KEYS.AUTH_TOKEN)) || (await store.getItem(PLAIN_KEYS.ACCESS_TOKEN)) || null;
  } catch {
    return null;
  }
}

export const isAuthenticated = async () => !!(await getAuthToken());

export async function getUserData(): Promise<SessionUser | null> {
  const stored = await store.multiGet([STORAGE_KEYS.USER_DATA, PLAIN_KEYS.USER_DATA]).catch(() => null);
  return parseStored(stored?.[STORAGE_KEYS.USER_DATA] ?? stored?.[PLAIN_KEYS.USER_DATA]);
}

export async function getActiveRole(): Promise<AppRole | undefined> {
  return normalizeAppSessionRole(await store.getItem(STORAGE_KEYS.ACTIVE_ROLE).catch(() => null));
}
