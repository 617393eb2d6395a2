import { store } from '@/platform/store';
import { PLAIN_KEYS, STORAGE_KEYS } from './config';
import { parseStored } from './sessionStore';
import type { SessionUser } from './types';

export const OWNER_KEYS = [STORAGE_KEYS.API_BASE_URL, STORAGE_KEYS.USER_DATA, PLAIN_KEYS.USER_DATA];

/** Names the signed-in account by its school and user, from what the device holds under `OWNER_KEYS`. */
export function ownerIn(stored: Record<string, string | null>): string {
  const [school, teacherOrAdmin, guardianOrStaff] = OWNER_KEYS.map((key) => stored[key]);
  const user = parseStored<SessionUser>(teacherOrAdmin ?? guardianOrStaff);
  return `${school ?? ''} ${user?.id ?? ''}`;
}

export const readOwner = async () => ownerIn(await store.multiGet(OWNER_KEYS));
