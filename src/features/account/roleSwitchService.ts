import {
  getCurrentRoleDisplayName,
  getOppositeContext,
  getSavedContexts,
  hasMultipleContexts,
  switchContext,
} from '@/core/account/contexts';
import { getActiveRole } from '@/core/account/session';
import { ExplainedError } from '@/core/http/apiErrors';
import { untilAllArrived } from '@/core/http/deliver';
import { STORAGE_KEYS } from '@/core/session/config';
import { isSameId } from '@/core/session/ids';
import { clearTeacherPortalCache } from '@/core/session/responseCache';
import { isTeacherPortalApiRole, normalizeAppSessionRole } from '@/core/session/roles';
import { getDefaultContextId, parseStored } from '@/core/session/storedSession';
import type { SessionUser } from '@/core/session/types';
import { store } from '@/platform/store';

export type SwitchableRole = 'teacher' | 'guardian';

const isFilledList = (roles: unknown): roles is string[] => Array.isArray(roles) && roles.length > 0;

/** Teachers who are also parents change sides here. */
export const roleSwitchService = {
  /** Looks for the account's roles in the server's list, then in the user's, then on the device. */
  async shouldShowRoleSwitch(serverRoles?: string[], userRoles?: string[]): Promise<boolean> {
    const storedUser = parseStored<SessionUser>(await store.getItem(STORAGE_KEYS.USER_DATA).catch(() => null));
    const roles =
      [serverRoles, userRoles, storedUser?.roles].find(isFilledList) ??
      (await getSavedContexts()).map(({ role }) => role);
    return roles.length > 1 && roles.some((role) => isTeacherPortalApiRole(role));
  },

  async getOppositeRole(): Promise<SwitchableRole | null> {
    const role = normalizeAppSessionRole((await getOppositeContext())?.role);
    return role === 'teacher' || role === 'guardian' ? role : null;
  },

  /** Moves to a membership of the role: to another one where the role is active already. Fails with words for the user. */
  async switchRole(newRole: SwitchableRole): Promise<void> {
    const [activeRole, activeId, contexts] = await Promise.all([
      getActiveRole(),
      getDefaultContextId(),
      getSavedContexts(),
    ]);
    const isActive = newRole === activeRole;
    const target = contexts.find(
      ({ role, membership_id: id }) =>
        normalizeAppSessionRole(role) === newRole && !(isActive && isSameId(id, activeId)),
    );
    if (!target) {
      throw new ExplainedError(isActive ? 'Already in this role' : `You do not have access to the ${newRole} role`);
    }
    await untilAllArrived();
    // Name, photo and school may be others there.
    await clearTeacherPortalCache();
    if (!(await switchContext(target.membership_id, target.role))) throw new ExplainedError('Failed to switch role');
  },

  /** In the server's words, each of them once. */
  getAvailableRoles: async () => [...new Set((await getSavedContexts()).map(({ role }) => role))],
  hasMultipleRoles: hasMultipleContexts,
  getCurrentRoleDisplayName,
};
