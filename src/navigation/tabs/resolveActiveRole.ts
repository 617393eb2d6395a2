import { PLAIN_KEYS, STORAGE_KEYS } from '@/core/session/config';
import { normalizeAppSessionRole } from '@/core/session/roles';
import type { AppRole, SessionUser } from '@/core/session/types';
import { store } from '@/platform/store';

const { ACTIVE_ROLE, USER_DATA } = STORAGE_KEYS;

/** The role whose tabs are shown. Two stored roles are corrected: an administrator's "guardian" and anybody's "guest". */
export async function resolveActiveRole(): Promise<AppRole> {
  try {
    const stored = await store.multiGet([ACTIVE_ROLE, USER_DATA, PLAIN_KEYS.USER_DATA]);
    const userText = stored[USER_DATA] || stored[PLAIN_KEYS.USER_DATA];
    const user: SessionUser | null = userText ? JSON.parse(userText) : null;
    const defaultRole = user?.default_role || user?.roles?.[0];
    let role = stored[ACTIVE_ROLE] || defaultRole;
    if (role === 'guardian' && defaultRole === 'admin') {
      role = 'admin';
      await store.setItem(ACTIVE_ROLE, role);
    }
    if (role === 'guest' || defaultRole === 'guest') {
      role = 'guardian';
      await store.setItem(ACTIVE_ROLE, role);
    }
    return normalizeAppSessionRole(role) ?? normalizeAppSessionRole(defaultRole) ?? 'guardian';
  } catch {
    return 'guardian';
  }
}
