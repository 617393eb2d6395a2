import type { AxiosError } from 'axios';
import { isRecent } from '@/dates/isRecent';
import { otherWindows } from '@/platform/otherWindows';
import { store } from '@/platform/store';
import { flagOf } from '../reading/readers';
import { emitLogout, emitRoleSwitched, emitTokenExpired } from '../session/authEvents';
import { PLAIN_KEYS, STORAGE_KEYS } from '../session/config';
import { isSameId } from '../session/ids';
import { readSession } from '../session/readSession';
import { markSessionEnded, rememberSession } from '../session/rememberSession';
import { collectRolesFromLoginData, resolveSessionRoleFromLoginData } from '../session/roles';
import {
  getActiveContext,
  getActiveRole,
  getAuthToken,
  getDefaultContextId,
  getSavedContexts,
  parseStored,
} from '../session/storedSession';
import { findContextToSwitchTo } from '../session/targetContext';
import type { AppRole, UserSession } from '../session/types';
import { writeSession } from '../session/writeSession';
import { activateContext } from './activateContext';
import { isWebPage, Unreadable } from './apiErrors';
import { createPlainClient } from './plainClient';

/** With the others a server only says that it is slow, or busy. */
const isAnswer = (status: number) => status < 504 && ![408, 429, 503].includes(status);

/** When all families open the app at once, a school can fail for a quarter of an hour. */
const LONGEST_FAILING_MS = 30 * 60_000;
const MOST_CRASHES = 5;

/**
 * Some servers crash over a token that they no longer know, and would do so for ever. A busy one only does so at times. Many
 * people look in for a moment twice a day, so all crashes count since the token was last renewed.
 */
async function crashesForGood() {
  const { FAILED_RENEWALS } = STORAGE_KEYS;
  const last = parseStored<{ since: number; times: number }>(await store.getItem(FAILED_RENEWALS));
  const { since, times } = last ?? { since: Date.now(), times: 0 };
  await store.setItem(FAILED_RENEWALS, JSON.stringify({ since, times: times + 1 }));
  return times + 1 >= MOST_CRASHES && !isRecent(since, LONGEST_FAILING_MS);
}

/** The renewed session; null when the server refuses to go on with it. Without a clear answer it fails. */
async function requestSession(refreshToken: string): Promise<UserSession | null> {
  const http = await createPlainClient();
  const body = { refresh_token: refreshToken };
  const { data: reply, status } = await http.post('auth/refresh', body, { validateStatus: isAnswer });
  const isCrash = status >= 500;
  if (isCrash && (await crashesForGood())) return null;
  // A network that wants a sign-in of its own answers everything with a web page.
  if (isCrash || isWebPage(reply)) throw new Unreadable();
  if (status >= 400) return null;
  // An answer that broke off.
  if (!reply || typeof reply !== 'object') throw new Unreadable();
  const session = readSession(reply);
  return flagOf(reply.success) && session.token ? session : null;
}

async function endSession() {
  markSessionEnded();
  // Tells other windows that the school has ended it. Whoever signs out takes the token away.
  await store.setItem(STORAGE_KEYS.AUTH_TOKEN, '').catch(() => undefined);
  const keys = [
    STORAGE_KEYS.AUTH_TOKEN,
    STORAGE_KEYS.REFRESH_TOKEN,
    STORAGE_KEYS.USER_DATA,
    STORAGE_KEYS.ACTIVE_ROLE,
    STORAGE_KEYS.ACTIVE_CONTEXT,
    STORAGE_KEYS.API_BASE_URL,
    STORAGE_KEYS.SCHOOL_BRANDING,
    PLAIN_KEYS.ACCESS_TOKEN,
    PLAIN_KEYS.USER_DATA,
  ];
  await store.multiRemove(keys).catch(() => undefined);
  // What began meanwhile belongs to the old session too.
  markSessionEnded();
  emitLogout();
  emitTokenExpired();
}

/** The role that the user works in goes on while the account has it. */
function chooseRole(session: UserSession, activeRole?: AppRole): AppRole {
  const roles = collectRolesFromLoginData(session);
  return activeRole && (roles.size === 0 || roles.has(activeRole))
    ? activeRole
    : resolveSessionRoleFromLoginData(session);
}

/** Keeps the renewed session and leaves the user in the role and the membership that they work in. */
async function continueWith(session: UserSession, isSameSession: () => boolean) {
  const [activeRole, activeContext] = await Promise.all([getActiveRole(), getActiveContext()]);
  const contexts = session.contexts ?? (await getSavedContexts());
  const role = chooseRole({ ...session, contexts }, activeRole);
  const lastId = activeContext?.membership_id ?? (await getDefaultContextId()) ?? session.default_context_id;
  if (!(await writeSession({ ...session, default_context_id: lastId }, role, isSameSession))) return;

  // The renewed token may stand for the account's default membership. Should the switch fail, the next requests make sure.
  const isElsewhere = !!session.default_context_id && !isSameId(session.default_context_id, lastId);
  if (isElsewhere) await store.removeItem(STORAGE_KEYS.ACTIVE_CONTEXT);
  const target = await findContextToSwitchTo(role, contexts);
  if (target) await activateContext(await createPlainClient(session.token), target.membership_id, target.role);
  if (activeRole && activeRole !== (await getActiveRole())) emitRoleSwitched();
}

async function renewSession(refusal: AxiosError, isSameSession: () => boolean) {
  // An answer can be so late that the token has been renewed since, perhaps by another window.
  if ((await getAuthToken()) !== refusal.config?.sessionToken) return;
  const refreshToken = await store.getItem(STORAGE_KEYS.REFRESH_TOKEN);
  const session = refreshToken ? await requestSession(refreshToken) : null;

  // Another window or a context switch may have renewed or ended the session meanwhile.
  const isCurrent = refreshToken === (await store.getItem(STORAGE_KEYS.REFRESH_TOKEN));
  if (isCurrent && session) await continueWith(session, isSameSession);
  if (isCurrent && !session) await endSession();
}

async function beginRenewal(refusal: AxiosError, isSameSession: () => boolean) {
  await otherWindows.takeTurns('renewal', () => renewSession(refusal, isSameSession));
  // Another window has signed out. After a sign-out here, somebody may be signing in already.
  if (isSameSession() && !(await getAuthToken())) markSessionEnded();
  if (!isSameSession()) throw refusal;
}

let renewal: { isSameSession: () => boolean; done: Promise<void> } | undefined;

/** A renewal that began before a sign-out does not hold up whoever signs in next. */
const runningRenewal = () => (renewal?.isSameSession() ? renewal.done : undefined);

export const untilTokenIsRenewed = async () => runningRenewal();

export async function renewToken(refusal: AxiosError): Promise<void> {
  if (!runningRenewal()) {
    const isSameSession = rememberSession();
    const begun = { isSameSession, done: beginRenewal(refusal, isSameSession) };
    renewal = begun;
    const forget = () => {
      if (renewal === begun) renewal = undefined;
    };
    begun.done.then(forget, forget);
  }
  await runningRenewal();
}
