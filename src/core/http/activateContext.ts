import { type AxiosInstance, isAxiosError } from 'axios';
import { isRecent } from '@/dates/isRecent';
import { store } from '@/platform/store';
import { flagOf } from '../reading/readers';
import { emitRoleSwitched } from '../session/authEvents';
import { STORAGE_KEYS } from '../session/config';
import { isSameId } from '../session/ids';
import { readSession } from '../session/readSession';
import { rememberSession } from '../session/rememberSession';
import { normalizeAppSessionRole } from '../session/roles';
import { getActiveContext, getActiveRole, getAuthToken } from '../session/storedSession';
import type { AppRole, MembershipContext, RecordId, UserSession } from '../session/types';
import { writeSession } from '../session/writeSession';
import { isUnanswered } from './apiErrors';
import { nowOrNever } from './nowOrNever';

export type ContextClient = Pick<AxiosInstance, 'get' | 'post'>;

type SwitchReply = UserSession & { switched_at?: string; session_updated?: boolean };

/** Nobody waits longer to change sides. Should the school switch after that, `repairContext` takes it back. */
export const LONGEST_SWITCH_MS = 25_000;
const LONGEST_PRELUDE_MS = 4000;

async function requestSwitch(
  http: ContextClient,
  contextId: RecordId,
  role: string,
  signal: AbortSignal,
): Promise<SwitchReply | undefined> {
  // The server wants to be asked both before it switches; what it answers does not matter.
  await nowOrNever(async (prelude) => {
    const question = { isSentOnce: true, signal: prelude };
    await http.get('auth/contexts', question);
    await http.get('auth/switch-context', question);
  }, LONGEST_PRELUDE_MS).catch(() => undefined);

  const order = { isRepeatable: true, signal };
  try {
    const { data: reply } = await http.post('auth/switch-context', { context_id: contextId, role }, order);
    return flagOf(reply.success) ? readSession(reply) : undefined;
  } catch (error) {
    if (!isAxiosError(error) || error.response?.status !== 404) throw error;
    const { data: reply } = await http.post('/auth/switch-role', { role }, order);
    const switched = { switched_at: new Date().toISOString(), session_updated: true };
    return flagOf(reply.success) ? { ...readSession(reply), ...switched } : undefined;
  }
}

/**
 * Makes a membership the active one, on the server and on the device; null when that failed. Whoever calls it tells the
 * screens.
 */
export async function activateContext(
  http: ContextClient,
  contextId: RecordId,
  apiRole: string,
  /** Whether it is still to take effect once the school has answered: the user may have chosen meanwhile. */
  isWanted: () => Promise<boolean> = async () => true,
): Promise<SwitchReply | null> {
  const isSameSession = rememberSession();
  try {
    if (!(await store.getItem(STORAGE_KEYS.API_BASE_URL))) return null;
    const reply = await nowOrNever((signal) => requestSwitch(http, contextId, apiRole, signal), LONGEST_SWITCH_MS);
    if (!reply || !(await isWanted())) return null;

    const requested: MembershipContext = { membership_id: contextId, role: apiRole, status: 'active', school: {} };
    const active = { ...requested, ...reply.active_context };
    if (reply.token) {
      // The reply may name the account's standing default, which is not what has just been asked for.
      const session = { ...reply, default_context_id: contextId, active_context: active };
      const school = { school_config: undefined, api_endpoints: undefined };
      const role = normalizeAppSessionRole(apiRole) ?? 'guardian';
      if (!(await writeSession({ ...session, ...school }, role, isSameSession))) return null;
    } else {
      if (!(await getAuthToken()) || !isSameSession()) return null;
      await store.multiSet([
        [STORAGE_KEYS.ACTIVE_CONTEXT, JSON.stringify(active)],
        [STORAGE_KEYS.ACTIVE_ROLE, normalizeAppSessionRole(active.role) ?? 'guardian'],
        [STORAGE_KEYS.DEFAULT_CONTEXT_ID, String(active.membership_id)],
      ]);
    }
    return { ...reply, active_context: active };
  } catch (error) {
    // The server may have switched before its answer was lost. With no active membership known, the next requests make sure.
    if (isUnanswered(error) && isSameSession()) await store.removeItem(STORAGE_KEYS.ACTIVE_CONTEXT).catch(() => null);
    return null;
  }
}

/** As long as something can be on its way. */
const LONGEST_WAY_MS = 60_000;
let left = { role: undefined as AppRole | undefined, at: 0, isSameSession: () => false };

/** What is still done for the role that the user has left must not take them back to it. */
export function noteLeftRole(role?: AppRole) {
  left = { role, at: Date.now(), isSameSession: rememberSession() };
}
const hasJustLeft = ({ role }: MembershipContext) =>
  left.role === normalizeAppSessionRole(role) && left.isSameSession() && isRecent(left.at, LONGEST_WAY_MS);

/**
 * Switches without the user's asking, and tells whether that worked. Screens begin anew only if they have come to belong
 * to another role or school.
 */
export async function activateQuietly(http: ContextClient, context: MembershipContext): Promise<boolean> {
  const [role, lastContext] = await Promise.all([getActiveRole(), getActiveContext()]);
  if (role !== normalizeAppSessionRole(context.role) && hasJustLeft(context)) return false;
  const isWanted = async () => role === (await getActiveRole());
  if (!(await activateContext(http, context.membership_id, context.role, isWanted))) return false;
  const lastSchoolId = lastContext?.school?.id;
  const schoolId = context.school?.id;
  const isOtherSchool = !!lastSchoolId && !!schoolId && !isSameId(lastSchoolId, schoolId);
  if (isOtherSchool || role !== (await getActiveRole())) emitRoleSwitched();
  return true;
}
