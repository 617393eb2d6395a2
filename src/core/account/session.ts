import { store } from '@/platform/store';
import { disconnectFromEvents } from '../http/serverEvents';
import { listOf } from '../reading/listOf';
import { emitLogout } from '../session/authEvents';
import { PLAIN_KEYS, STORAGE_KEYS } from '../session/config';
import { isSameId } from '../session/ids';
import { markSessionEnded } from '../session/rememberSession';
import { clearAllCache } from '../session/responseCache';
import { normalizeAppSessionRole, ROLE_PRIORITY, resolveSessionRoleFromLoginData } from '../session/roles';
import { getActiveRole, getAuthToken, getUserData, isAuthenticated } from '../session/storedSession';
import { resolveTargetContext } from '../session/targetContext';
import type { AppRole, UserSession } from '../session/types';
import { writeSession } from '../session/writeSession';
import { ensureContextMatchesSessionRole } from './contexts';
import { resetToDefaultIcon } from './launcherIcon';

export { getActiveRole, getAuthToken, getUserData, isAuthenticated };

/** The highest of the role asked for, the roles of the account and the role stored from an earlier session. */
export async function coalesceSessionRole(requested: AppRole, session: UserSession): Promise<AppRole> {
  const candidates = [resolveSessionRoleFromLoginData(session), requested, await getActiveRole()];
  return ROLE_PRIORITY.find((role) => candidates.includes(role)) ?? requested;
}

/** A network that does not answer must not keep anybody out for longer. */
const LONGEST_SWITCH_MS = 10_000;
let switchEndsBy = 0;

/** A sign-in may end with a switch to another membership. Screens that open before would be those of another role. */
export const isSignInSwitching = () => Date.now() < switchEndsBy;

/** Keeps a session, and makes the membership that fits the role the active one. It may be one of another role. */
export async function saveUserSession(session: UserSession, role: AppRole): Promise<void> {
  if (!session.token) throw new Error('Token not found in response');
  const { default_context_id: defaultContextId, user } = session;
  const contexts = listOf(session.contexts);
  const defaultContext = contexts.find((context) => isSameId(context.membership_id, defaultContextId));
  const preferredApiRole =
    session.user_type || user?.default_role || defaultContext?.role || user?.roles?.[0] || contexts[0]?.role;
  const preference = { defaultContextId, preferredApiRole };
  // Chosen before the server is asked: its answer may be lost, and the app would stay in the portal of another role.
  const opened = normalizeAppSessionRole(resolveTargetContext(contexts, role, preference)?.role) ?? role;

  switchEndsBy = Date.now() + LONGEST_SWITCH_MS;
  await writeSession(session, opened);
  await ensureContextMatchesSessionRole(opened, contexts, preference);
  switchEndsBy = 0;
}

const SESSION_KEYS = [
  STORAGE_KEYS.AUTH_TOKEN,
  STORAGE_KEYS.REFRESH_TOKEN,
  STORAGE_KEYS.FAILED_RENEWALS,
  STORAGE_KEYS.USER_DATA,
  STORAGE_KEYS.ACTIVE_ROLE,
  STORAGE_KEYS.API_BASE_URL,
  STORAGE_KEYS.SCHOOL_CONFIG,
  STORAGE_KEYS.HEALTH_CHECK_CONFIG,
  STORAGE_KEYS.OFFLINE_CONFIG,
  STORAGE_KEYS.CACHE_CONFIG,
  STORAGE_KEYS.CONTEXTS,
  STORAGE_KEYS.DEFAULT_CONTEXT_ID,
  STORAGE_KEYS.ACTIVE_CONTEXT,
  STORAGE_KEYS.LAST_SYNC_TIMESTAMP,
  STORAGE_KEYS.DATA_VERSION,
  STORAGE_KEYS.DATA_CHECKSUMS,
  STORAGE_KEYS.LOGIN_RESPONSE,
  STORAGE_KEYS.TEACHER_DASHBOARD_SELF_ATTENDANCE,
  STORAGE_KEYS.SELECTED_STUDENT,
  STORAGE_KEYS.SCHOOL_BRANDING,
  PLAIN_KEYS.ACCESS_TOKEN,
  PLAIN_KEYS.REFRESH_TOKEN,
  PLAIN_KEYS.USER_DATA,
  PLAIN_KEYS.STUDENTS,
  PLAIN_KEYS.AVAILABLE_ROLES,
];

/** Signs the user out on this device; the server is not told. */
export async function logout(): Promise<void> {
  markSessionEnded();
  disconnectFromEvents();
  await clearAllCache();
  await store.multiRemove(SESSION_KEYS);
  // What began while the tokens were being removed belongs to the old session too.
  markSessionEnded();
  void resetToDefaultIcon();
  emitLogout();
}
