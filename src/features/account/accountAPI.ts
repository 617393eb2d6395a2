import { LONGEST_SWITCH_MS } from '@/core/http/activateContext';
import { post, postToControlPlane } from '@/core/http/ask';
import { nowOrNever } from '@/core/http/nowOrNever';
import { readSession } from '@/core/session/readSession';

type PasswordChange = { current_password: string; new_password: string; new_password_confirmation: string };

export const accountAPI = {
  /** Goes out once: if the first request did arrive, a second one would be refused, as if nothing had changed. */
  changePassword: (change: PasswordChange) => postToControlPlane('/auth/change-password', change, { isSentOnce: true }),

  /** Gives a new session in the role; `roleSwitchService` switches between memberships instead. */
  switchRole: async (role: string) =>
    readSession(
      await nowOrNever(
        (signal) => post('/auth/switch-role', { role }, { isRepeatable: true, signal }),
        LONGEST_SWITCH_MS,
      ),
    ),
};
