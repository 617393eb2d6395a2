import { store } from '@/platform/store';
import { optional } from '../reading/readers';
import { PLAIN_KEYS, STORAGE_KEYS } from './config';
import { readContext, readContexts, readUser } from './readSession';
import { normalizeAppSessionRole } from './roles';
import type { AppRole, SessionUser } from './types';

// What the device holds of the signed-in session. Whatever is missing or cannot be read counts as none.

export function parseStored<Value>(text: string | null | undefined): Value | null {
  try {
    return JSON.parse(text ?? 'null');
  } catch {
    return null;
  }
}

const readText = (key: string) => store.getItem(key).catch(() => null);
const readStored = async (key: string) => parseStored<unknown>(await readText(key));

export const getAuthToken = async (): Promise<string | null> =>
  (await readText(STORAGE_KEYS.AUTH_TOKEN)) || (await readText(PLAIN_KEYS.ACCESS_TOKEN)) || null;

export const isAuthenticated = async () => !!(await getAuthToken());

export const getActiveRole = async (): Promise<AppRole | undefined> =>
  normalizeAppSessionRole(await readText(STORAGE_KEYS.ACTIVE_ROLE));

/** Sessions of teachers and administrators keep their user under the first key, the others under the second. */
export const USER_KEYS = [STORAGE_KEYS.USER_DATA, PLAIN_KEYS.USER_DATA] as const;

export const userIn = (stored: Record<string, string | null>): SessionUser | null =>
  optional(readUser)(parseStored(stored[USER_KEYS[0]] ?? stored[USER_KEYS[1]])) ?? null;

export async function getUserData(): Promise<SessionUser | null> {
  const stored = await store.multiGet(USER_KEYS).catch(() => null);
  return stored && userIn(stored);
}

export const getSavedContexts = async () => readContexts(await readStored(STORAGE_KEYS.CONTEXTS)) ?? [];

export const getActiveContext = async () =>
  optional(readContext)(await readStored(STORAGE_KEYS.ACTIVE_CONTEXT)) ?? null;

export const getDefaultContextId = () => readText(STORAGE_KEYS.DEFAULT_CONTEXT_ID);
