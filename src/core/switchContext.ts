import { type AxiosInstance, isAxiosError } from 'axios';
import { store } from '@/platform/store';
import { emitRoleSwitched } from './authEvents';
import { client } from './client';
import { STORAGE_KEYS } from './config';
import { rememberSession } from './currentSession';
import { normalizeAppSessionRole } from './roles';
import { getAuthToken } from './sessionStore';
import { storeSession } from './storeSession';
import type { ApiResponse, MembershipContext, RecordId, UserSession } from './types';

type ContextClient = Pick<AxiosInstance, 'get' | 'post'>;

export type SwitchReply = UserSession & { access_token?: string; switched_at?: string; session_updated?: boolean };

async function requestSwitch(contextId: RecordId, role: string, http: ContextClient): Promise<SwitchReply | undefined> {
  // The server wants to be asked both before it switches; what it answers does not matter.
  await http
    .get('auth/contexts')
    .then(() => http.get('auth/switch-context'))
    .catch(() => undefined);
  try {
    const body = { context_id: contextId, role };
    const { data: reply } = await http.post<ApiResponse<SwitchReply>>('auth/switch-context', body, {
      isRepeatable: true,
    });
    return reply.success === true ? (reply.data ?? {}) : undefined;
  } catch (error) {
    if (!isAxiosError(error) || error.response?.status !== 404) throw error;
    const { data: reply } = await http.post<ApiResponse>('/auth/switch-role', { role }, { isRepeatable: true });
    return reply.success === true ? { switched_at: new Date().toISOString(), session_updated: true } : undefined;
  }
}

/** Switches as `switchContext` does, without telling the screens. */
export async function switchContextQuietly(
  contextId: RecordId,
  apiRole: string,
  http: ContextClient = client,
): Promise<SwitchReply | null> {
  const isSameSession = rememberSession();
  try {
    if (!(await store.getItem(STORAGE_KEYS.API_BASE_URL))) return null;
    const reply = await requestSwitch(contextId, apiRole, http);
    if (!reply) return null;

    const requested: MembershipContext = { membership_id: contextId, role: apiRole, status: 'active', school: {} };
    const active = { ...requested, ...reply.active_context };
    const token = reply.token || reply.tokens?.token || reply.access_token;
    if (token) {
      // The reply may name the account's standing default, which is not what has just been asked for.
      const session = { ...reply, token, default_context_id: contextId, active_context: active };
      const school = { school_config: undefined, api_endpoints: undefined };
      const role = normalizeAppSessionRole(apiRole) ?? 'guardian';
      if (!(await storeSession({ ...session, ...school }, role, isSameSession))) return null;
    } else {
      if (!(await getAuthToken()) || !isSameSession()) return null;
      await store.multiSet([
        [STORAGE_KEYS.ACTIVE_CONTEXT, JSON.stringify(active)],
        [STORAGE_KEYS.ACTIVE_ROLE, normalizeAppSessionRole(active.role) ?? 'guardian'],
        [STORAGE_KEYS.DEFAULT_CONTEXT_ID, String(active.membership_id)],
      ]);
    }
    return { ...reply, active_context: active };
  } catch {
    return null;
  }
}

/** Makes a membership the active one, on the server and on the device; null when that failed. */
export async function switchContext(contextId: RecordId, apiRole: string, http?: ContextClient) {
  const reply = await switchContextQuietly(contextId, apiRole, http);
  if (reply) emitRoleSwitched();
  return reply;
}
