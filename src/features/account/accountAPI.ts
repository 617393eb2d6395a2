import { client, mainClient } from '@/core/http/client';
import type { AccountProfile, ApiResponse } from '@/core/session/types';

type PasswordChange = { current_password: string; new_password: string; new_password_confirmation: string };

export const accountAPI = {
  async getParentProfile(): Promise<ApiResponse<{ user?: AccountProfile; roles?: string[] }>> {
    const { data } = await client.get('/auth/profile');
    return data;
  },

  /** Goes out once: if the first request did arrive, a second one would be refused, as if nothing had changed. */
  async changePassword(change: PasswordChange): Promise<ApiResponse> {
    const { data } = await mainClient.post('/auth/change-password', change, { isSentOnce: true });
    return data;
  },

  /** Gives a new session in the role; `roleSwitchService` switches between memberships instead. */
  async switchRole(role: string): Promise<ApiResponse<{ token?: unknown; user?: unknown }>> {
    const { data } = await client.post('/auth/switch-role', { role }, { isRepeatable: true });
    return data;
  },
};
