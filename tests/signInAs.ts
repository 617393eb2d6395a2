import { saveUserSession } from '@/core/account/session';
import { normalizeAppSessionRole } from '@/core/session/roles';
import type { AppRole } from '@/core/session/types';

/** Signs in as somebody of the sample school, without the sign-in screen. */
export async function signInAs(login: string) {
  const session = school.signIn(login.includes('@') ? login : `${login}@sample.school`);
  await saveUserSession(session, normalizeAppSessionRole(session.user_type) as AppRole);
}
