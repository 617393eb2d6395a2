import { otherWindows } from '@/platform/otherWindows';
import { store } from '@/platform/store';
import { emitLogout, emitRoleSwitched, emitTokenExpired, onLogin } from '../session/authEvents';
import { STORAGE_KEYS } from '../session/config';
import { markSessionEnded } from '../session/rememberSession';
import { USER_KEYS, userIn } from '../session/storedSession';

const ACCOUNT_KEYS = [STORAGE_KEYS.API_BASE_URL, ...USER_KEYS];

function findAccount() {
  const stored = store.peek(ACCOUNT_KEYS) ?? {};
  return `${stored[STORAGE_KEYS.API_BASE_URL]} ${userIn(stored)?.id}`;
}

/**
 * Ends this window's session when another window has signed out or signed in as somebody else: what is written here would
 * go out in that person's name. A token that was only renewed leaves it alone.
 */
export function followOtherWindows(): () => void {
  let account = findAccount();
  const stops = [
    onLogin(() => {
      account = findAccount();
    }),
    otherWindows.onChange((key, last, next) => {
      // The second tells of a switch between schools, where the role stays the same.
      const isOfMembership = key === STORAGE_KEYS.ACTIVE_ROLE || key === STORAGE_KEYS.DEFAULT_CONTEXT_ID;
      if (isOfMembership && last && next) emitRoleSwitched();
      // Without a key all has been deleted.
      if (key && key !== STORAGE_KEYS.AUTH_TOKEN) return;
      const lastAccount = account;
      account = findAccount();
      if ((key && !last) || (next && account === lastAccount)) return;
      markSessionEnded();
      emitLogout();
      // The school has ended it, see `renewToken`.
      if (next === '') emitTokenExpired();
    }),
  ];
  return () => {
    for (const stop of stops) stop();
  };
}
