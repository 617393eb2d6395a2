import { store } from '@/platform/store';
import { apiPath, client } from './client';
import { STORAGE_KEYS } from './config';
import { ensureContextMatchesSessionRole, resolveTargetContext } from './matchContext';
import {
  getActiveContext,
  getCurrentRoleDisplayName,
  getOppositeContext,
  getSavedContexts,
  hasMultipleContexts,
} from './savedContexts';
import { switchContext } from './switchContext';
import type { ApiResponse, MembershipContext, RecordId } from './types';

export { profileAPI } from './profileAPI';

/** Asks the server for the account's memberships and keeps them. */
export async function getAvailableContexts() {
  try {
    const { data: reply } = await client.get<ApiResponse<{ contexts?: MembershipContext[] }>>('auth/contexts');
    if (reply.success !== true || !reply.data) return null;
    if (reply.data.contexts) await store.setItem(STORAGE_KEYS.CONTEXTS, JSON.stringify(reply.data.contexts));
    return reply.data;
  } catch {
    return null;
  }
}

export async function getContextProfile(contextId: RecordId): Promise<unknown> {
  try {
    const { data: reply } = await client.get<ApiResponse>(apiPath`auth/context/${contextId}/profile`);
    return reply.data ?? null;
  } catch {
    return null;
  }
}

export {
  ensureContextMatchesSessionRole,
  getActiveContext,
  getCurrentRoleDisplayName,
  getOppositeContext,
  getSavedContexts,
  hasMultipleContexts,
  resolveTargetContext,
  switchContext,
};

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
