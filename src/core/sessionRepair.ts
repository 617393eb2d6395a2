import { registerSessionRepair } from './client';
import { isSameId } from './ids';
import { ensureContextMatchesSessionRole } from './matchContext';
import { createPlainClient } from './plainClient';
import { renewToken, untilTokenIsRenewed } from './renewToken';
import { normalizeAppSessionRole } from './roles';
import { getActiveContext, getSavedContexts } from './savedContexts';
import { getActiveRole, getAuthToken } from './sessionStore';
import { switchContext } from './switchContext';
import type { AppRole, MembershipContext } from './types';

const ROLE_SEGMENTS: [string, AppRole][] = [
  ['/teacher/', 'teacher'],
  ['/staff/', 'staff'],
  ['/guardian/', 'guardian'],
  ['/parent/', 'guardian'],
];

const roleOfPath = async (path: string) =>
  path.includes('/auth/profile') ? getActiveRole() : ROLE_SEGMENTS.find(([segment]) => path.includes(segment))?.[1];

const switches = new Map<string, Promise<boolean>>();

/** Requests that are refused together share one switch. */
function switchOnce({ membership_id: contextId, role }: MembershipContext): Promise<boolean> {
  const id = String(contextId);
  const begin = async () => !!(await switchContext(contextId, role, await createPlainClient(await getAuthToken())));
  const switching = switches.get(id) ?? begin().finally(() => switches.delete(id));
  switches.set(id, switching);
  return switching;
}

async function switchContextFor(path: string): Promise<boolean> {
  const role = await roleOfPath(path);
  const isOfRole = (context?: MembershipContext | null) => !!role && normalizeAppSessionRole(context?.role) === role;
  const context = (await getSavedContexts()).find(isOfRole);
  const active = await getActiveContext();
  if (!context || (isOfRole(active) && isSameId(active?.membership_id, context.membership_id))) return false;
  return switchOnce(context).catch(() => false);
}

async function matchContext(): Promise<boolean> {
  const role = await getActiveRole();
  if (role) await ensureContextMatchesSessionRole(role);
  return !!role && !!(await getAuthToken());
}

registerSessionRepair({ untilTokenIsRenewed, renewToken, matchContext, switchContextFor });
