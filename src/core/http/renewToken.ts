import type { AxiosError } from 'axios';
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
} from '../session/storedSession';
import { findContextToSwitchTo } from '../session/targetContext';
import type { AppRole, UserSession } from '../session/types';
import { writeSession } from '../session/writeSession';
import { activateContext } from './activateContext';
import { ExplainedError, isWebPage } from './apiErrors';
import { createPlainClient } from './plainClient';

/** With the others a server says that it cannot answer now, not that the session is over. */
const isAnswer = (status: number) => status < 500 && status !== 408 && status !== 429;

type RefreshReply = UserSession & { success?: boolean; data?: UserSession };

/** The renewed session; null when the server refuses to go on with it. Without a clear answer it fails. */
async function requestSession(refreshToken: string): Promise<UserSession | null> {
  const http = await createPlainClient();
  const body = { refresh_token: refreshToken };
  const { data: reply, status } = await http.post<RefreshReply>('auth/refresh', body, { validateStatus: isAnswer });
  // A network that wants a sign-in of its own answers everything with a web page.
  if (isWebPage(reply)) throw new ExplainedError();
  if (status >= 400) return null;
  if (typeof reply !== 'object') throw new ExplainedError();
  if (!flagOf(reply?.success)) return null;

  const beside = readSession(reply);
  const session = reply.data ? readSession(reply.data) : beside;
  const token = session.token || beside.token || session.tokens?.token;
  if (!token) throw new ExplainedError();
  const user = session.user ?? beside.user;
  return {
    ...session,
    token,
    refresh_token: session.refresh_token || beside.refresh_token || session.tokens?.refresh_token,
    // The stored one stays: its id tells whose drafts these are.
    user: user?.id ? user : undefined,
    user_type: session.user_type || user?.default_role,
  };
}

async function endSession() {
  markSessionEnded();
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
  emitTokenExpired();
  emitLogout();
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
  await otherWindows.takeTurns(() => renewSession(refusal, isSameSession));
  if (!(await getAuthToken())) markSessionEnded();
  if (!isSameSession()) throw refusal;
}

let renewal: { isSameSession: () => boolean; done: Promise<void> } | undefined;

/** One that began before a sign-out does not hold up whoever signs in next. */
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
