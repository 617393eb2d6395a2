import { store } from '@/platform/store';
import { STORAGE_KEYS } from './config';
import { isSameId } from './ids';
import { normalizeAppSessionRole } from './roles';
import { getActiveRole, parseStored } from './sessionStore';
import type { AppRole, MembershipContext } from './types';

const readStored = async <Value>(key: string) => parseStored<Value>(await store.getItem(key).catch(() => null));

export const getActiveContext = () => readStored<MembershipContext>(STORAGE_KEYS.ACTIVE_CONTEXT);

export const getSavedContexts = async () => (await readStored<MembershipContext[]>(STORAGE_KEYS.CONTEXTS)) ?? [];

export const getDefaultContextId = () => store.getItem(STORAGE_KEYS.DEFAULT_CONTEXT_ID).catch(() => null);

export const hasMultipleContexts = async () => (await getSavedContexts()).length > 1;

/** Another membership to switch to: one with another role if there is one, else the same role elsewhere. */
export async function getOppositeContext() {
  const contexts = await getSavedContexts();
  if (contexts.length < 2) return null;
  const [role, activeId] = await Promise.all([getActiveRole(), getDefaultContextId()]);
  const other =
    contexts.find((context) => normalizeAppSessionRole(context.role) !== role) ??
    contexts.find((context) => !isSameId(context.membership_id, activeId));
  return other ? { contextId: other.membership_id, role: other.role } : null;
}

const ROLE_NAMES: Record<AppRole, string> = {
  teacher: 'Teacher',
  staff: 'Staff',
  admin: 'Admin',
  guardian: 'Guardian',
};

export async function getCurrentRoleDisplayName() {
  const role = await getActiveRole();
  return role ? ROLE_NAMES[role] : 'Unknown';
}
