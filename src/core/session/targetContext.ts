import { isSameId } from './ids';
import { normalizeAppSessionRole } from './roles';
import { getActiveContext, getActiveRole, getDefaultContextId, getSavedContexts } from './storedSession';
import type { AppRole, MembershipContext, RecordId } from './types';

export type ContextPreference = {
  /** The server's own role name, such as "parent". */
  preferredApiRole?: string | null;
  defaultContextId?: RecordId | null;
};

/** Chooses the membership in which an account works under a role. */
export function resolveTargetContext(
  contexts: MembershipContext[],
  role: AppRole,
  { preferredApiRole, defaultContextId }: ContextPreference = {},
): MembershipContext | undefined {
  const preferredRole = preferredApiRole?.trim();
  const defaultId = String(defaultContextId ?? '').trim();
  const isOfRole = (context: MembershipContext) => normalizeAppSessionRole(context.role) === role;
  const isPreferred = (context: MembershipContext) => !!preferredRole && context.role === preferredRole;
  return (
    contexts.find(
      (context) => isSameId(context.membership_id, defaultId) && (isOfRole(context) || isPreferred(context)),
    ) ??
    contexts.find(isPreferred) ??
    contexts.find(isOfRole)
  );
}

/** The membership that has to be switched to for a role; none when it is the active one already. */
export async function findContextToSwitchTo(
  role: AppRole,
  contexts?: MembershipContext[],
  preference: ContextPreference = {},
): Promise<MembershipContext | undefined> {
  const target = resolveTargetContext(contexts?.length ? contexts : await getSavedContexts(), role, {
    ...preference,
    defaultContextId: preference.defaultContextId ?? (await getDefaultContextId()),
  });
  const [active, activeRole] = await Promise.all([getActiveContext(), getActiveRole()]);
  const isActive =
    isSameId(active?.membership_id, target?.membership_id) &&
    normalizeAppSessionRole(active?.role) === role &&
    activeRole === role;
  return isActive ? undefined : target;
}
