import { client } from './client';
import { ensureContextMatchesSessionRole } from './matchContext';
import { getActiveRole } from './sessionStore';
import type { AccountProfile, ApiResponse } from './types';

export type ProfileReply = ApiResponse<{
  user?: AccountProfile;
  school?: { name?: string; logo?: string };
  roles?: string[];
}>;

export const profileAPI = {
  async getProfile(): Promise<ProfileReply> {
    const role = await getActiveRole();
    if (role) await ensureContextMatchesSessionRole(role);
    const { data } = await client.get('/auth/profile');
    return data;
  },
};
