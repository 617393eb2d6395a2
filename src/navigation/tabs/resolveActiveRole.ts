import { PLAIN_KEYS, STORAGE_KEYS } from '@/core/session/config';
import { normalizeAppSessionRole } from '@/core/session/roles';
import type { AppRole, SessionUser } from '@/core/session/types';
import { store } from '@/platform/store';

const { ACTIVE_ROLE, USER_DATA } = STORAGE_KEYS;

export const ROLE_KEYS = [ACTIVE_ROLE, USER_DATA, PLAIN_KEYS.USER_DATA];

/** Two stored roles are corrected: an administrator's "guardian" and anybody's "guest". */
function roleIn(stored: Record<string, string | null>): { role: AppRole; isCorrected?: boolean } {
  const userText = stored[USER_DATA] || stored[PLAIN_KEYS.USER_DATA];
  const user: SessionUser | null = userText ? JSON.parse(userText) : null;
  const defaultRole = user?.default_role || user?.roles?.[0];
  const role = stored[ACTIVE_ROLE] || defaultRole;
  if (role === 'guardian' && defaultRole === 'admin') return { role: 'admin', isCorrected: true };
  if (role === 'guest' || defaultRole === 'guest') return { role: 'guardian', isCorrected: role !== 'guardian' };
  return { role: normalizeAppSessionRole(role) ?? normalizeAppSessionRole(defaultRole) ?? 'guardian' };
}

/** The role whose tabs are shown. */
export async function resolveActiveRole(): Promise<AppRole> {
  try {
    const { role, isCorrected } = roleIn(await store.multiGet(ROLE_KEYS));
    // Requests are sent under the stored role, so it comes before the screens that send them.
    if (isCorrected) await store.setItem(ACTIVE_ROLE, role);
    return role;
  } catch {
    return 'guardian';
  }
}

/** The same, unless it has to be waited for. */
export function peekActiveRole(): AppRole | undefined {
  try {
    const stored = store.peek(ROLE_KEYS);
    const found = stored && roleIn(stored);
    return found?.isCorrected ? undefined : found?.role;
  } catch {
    return undefined;
  }
}
