import { store } from '@/platform/store';
import { activateContext, activateQuietly, type ContextClient, noteLeftRole } from '../http/activateContext';
import { apiPath } from '../http/apiPath';
import { ask } from '../http/ask';
import { client } from '../http/client';
import { amended } from '../reading/readers';
import { emitRoleSwitched } from '../session/authEvents';
import { STORAGE_KEYS } from '../session/config';
import { isSameId } from '../session/ids';
import { readContexts, readOwnProfile } from '../session/readSession';
import { normalizeAppSessionRole, ROLE_NAMES } from '../session/roles';
import { getActiveContext, getActiveRole, getDefaultContextId, getSavedContexts } from '../session/storedSession';
import { type ContextPreference, findContextToSwitchTo, resolveTargetContext } from '../session/targetContext';
import type { AppRole, MembershipContext, RecordId } from '../session/types';
import { savePersistedSchoolBranding } from './schoolBranding';

export { getActiveContext, getSavedContexts, resolveTargetContext };

/** Makes a membership the active one, on the server and on the device; null when that failed. */
export async function switchContext(contextId: RecordId, apiRole: string, http: ContextClient = client) {
  const lastRole = await getActiveRole();
  const reply = await activateContext(http, contextId, apiRole);
  if (!reply) return reply;
  noteLeftRole(lastRole);
  // The headers show it until the new school has answered.
  const { name, logo_url: logo } = reply.active_context?.school ?? {};
  await savePersistedSchoolBranding({ name, logo });
  emitRoleSwitched();
  return reply;
}

/** The server answers in the light of the active membership, so it has to fit the role. Never fails. */
export async function ensureContextMatchesSessionRole(
  role: AppRole,
  contexts?: MembershipContext[],
  preference?: ContextPreference,
): Promise<void> {
  const target = await findContextToSwitchTo(role, contexts, preference);
  if (target) await activateQuietly(client, target);
}

export const hasMultipleContexts = async () => (await getSavedContexts()).length > 1;

const roleOf = (context: MembershipContext) => normalizeAppSessionRole(context.role);

/**
 * Another membership to switch to: one with another role if there is one, else the same role elsewhere. Only teachers and
 * guardians change sides in the app, so their memberships come first.
 */
export async function getOppositeContext() {
  const contexts = await getSavedContexts();
  if (contexts.length < 2) return null;
  const [role, activeId] = await Promise.all([getActiveRole(), getDefaultContextId()]);
  const others = contexts.filter((context) => roleOf(context) !== role);
  const other =
    others.find((context) => roleOf(context) === 'teacher' || roleOf(context) === 'guardian') ??
    others[0] ??
    contexts.find((context) => !isSameId(context.membership_id, activeId));
  return other ? { contextId: other.membership_id, role: other.role } : null;
}

export async function getCurrentRoleDisplayName() {
  const role = await getActiveRole();
  return role ? ROLE_NAMES[role] : 'Unknown';
}

/** Asks the server for the account's memberships and keeps them. */
export async function getAvailableContexts() {
  try {
    const reply = await ask('auth/contexts', amended({ contexts: readContexts }));
    if (reply.contexts) await store.setItem(STORAGE_KEYS.CONTEXTS, JSON.stringify(reply.contexts));
    return reply;
  } catch {
    return null;
  }
}

export const getContextProfile = (contextId: RecordId): Promise<unknown> =>
  ask(apiPath`auth/context/${contextId}/profile`, (profile) => profile).catch(() => null);

/** An account can be a teacher here and a parent there: its memberships, and which of them is active. */
export const membershipContextService = {
  switchContext,
  resolveTargetContext,
  ensureContextMatchesSessionRole,
  getActiveContext,
  getSavedContexts,
  hasMultipleContexts,
  getOppositeContext,
  getCurrentRoleDisplayName,
  getAvailableContexts,
  getContextProfile,
};

export const profileAPI = {
  async getProfile() {
    const role = await getActiveRole();
    if (role) await ensureContextMatchesSessionRole(role);
    return ask('/auth/profile', readOwnProfile);
  },
};
