import { store } from '@/platform/store';
import { STORAGE_KEYS } from './config';
import { normalizeAppSessionRole } from './roles';
import { parseStored, USER_KEYS, userIn } from './storedSession';
import { resolveTargetContext } from './targetContext';
import type { MembershipContext } from './types';

export const OWNER_KEYS = [
  STORAGE_KEYS.API_BASE_URL,
  STORAGE_KEYS.ACTIVE_ROLE,
  STORAGE_KEYS.CONTEXTS,
  STORAGE_KEYS.DEFAULT_CONTEXT_ID,
  ...USER_KEYS,
];

/**
 * Names the signed-in account by its server, its user and the membership in which it works, from what the device holds
 * under `OWNER_KEYS`: two schools may use the same ids.
 */
export function ownerIn(stored: Record<string, string | null>): string {
  const role = normalizeAppSessionRole(stored[STORAGE_KEYS.ACTIVE_ROLE]);
  const contexts = parseStored<MembershipContext[]>(stored[STORAGE_KEYS.CONTEXTS]) ?? [];
  const defaultContextId = stored[STORAGE_KEYS.DEFAULT_CONTEXT_ID];
  // The membership counts before the server and the phone have agreed on it, too.
  const membership = role && resolveTargetContext(contexts, role, { defaultContextId });
  const parts = [stored[STORAGE_KEYS.API_BASE_URL], userIn(stored)?.id, membership?.membership_id];
  return parts.map((part) => part ?? '').join(' ');
}

export const readOwner = async () => ownerIn(await store.multiGet(OWNER_KEYS));
