import { getActiveRole, getAuthToken, getDefaultContextId, getSavedContexts } from '../session/storedSession';
import { findContextToSwitchTo, resolveTargetContext } from '../session/targetContext';
import type { AppRole, MembershipContext } from '../session/types';
import { activateQuietly } from './activateContext';
import { createPlainClient } from './plainClient';

const ROLE_SEGMENTS: [string, AppRole][] = [
  ['/teacher/', 'teacher'],
  ['/staff/', 'staff'],
  ['/guardian/', 'guardian'],
  ['/parent/', 'guardian'],
];

const switches = new Map<string, Promise<boolean>>();

/** Requests that are refused together share one switch. */
function switchOnce(context: MembershipContext): Promise<boolean> {
  const id = String(context.membership_id);
  const begin = async () => activateQuietly(await createPlainClient(await getAuthToken()), context);
  const switching =
    switches.get(id) ??
    begin()
      .catch(() => false)
      .finally(() => switches.delete(id));
  switches.set(id, switching);
  return switching;
}

/**
 * Switches to the membership that a refused path belongs to; false when that is no remedy. `sentAs` is the role that was
 * active when the request went out.
 */
export async function repairContext(path: string, sentAs?: AppRole): Promise<boolean> {
  const activeRole = await getActiveRole();
  const role = path.includes('/auth/profile')
    ? activeRole
    : ROLE_SEGMENTS.find(([segment]) => path.includes(segment))?.[1];
  // The user has changed roles since. A late request of the role that they left must not take them back to it.
  if (activeRole !== sentAs) return role === activeRole;

  // Though the phone may think that it is active already: the app may have ended between a switch and the note of it.
  const defaultContextId = await getDefaultContextId();
  const context = role && resolveTargetContext(await getSavedContexts(), role, { defaultContextId });
  return !!context && switchOnce(context);
}

/** Makes the membership of the active role the active one; false when nobody is signed in. */
export async function matchActiveRole(): Promise<boolean> {
  const role = await getActiveRole();
  const target = role && (await findContextToSwitchTo(role));
  if (target) await switchOnce(target);
  return !!role && !!(await getAuthToken());
}
