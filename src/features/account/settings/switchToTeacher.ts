import { noteLeftRole } from '@/core/http/activateContext';
import { ExplainedError } from '@/core/http/apiErrors';
import { untilAllArrived } from '@/core/http/deliver';
import { emitRoleSwitched } from '@/core/session/authEvents';
import { PLAIN_KEYS, STORAGE_KEYS } from '@/core/session/config';
import { rememberSession } from '@/core/session/rememberSession';
import { clearTeacherPortalCache } from '@/core/session/responseCache';
import { store } from '@/platform/store';
import { accountAPI } from '../accountAPI';

/** Goes on as a teacher, with the session that the server gives for it. False when the user has signed out meanwhile. */
export async function switchToTeacher(): Promise<boolean> {
  const isSameSession = rememberSession();
  await untilAllArrived();
  const { token, user } = await accountAPI.switchRole('teacher');
  // Half a session would lock the user out.
  if (!token || !user?.id) throw new ExplainedError();

  // Name, photo and school may be others there.
  await clearTeacherPortalCache();
  if (!isSameSession()) return false;
  const userText = JSON.stringify(user);
  await store.multiSet([
    [STORAGE_KEYS.AUTH_TOKEN, token],
    [STORAGE_KEYS.USER_DATA, userText],
    [STORAGE_KEYS.ACTIVE_ROLE, 'teacher'],
    [PLAIN_KEYS.ACCESS_TOKEN, token],
    [PLAIN_KEYS.USER_DATA, userText],
  ]);
  noteLeftRole('guardian');
  emitRoleSwitched();
  return true;
}
