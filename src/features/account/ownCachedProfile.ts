import { getUserData } from '@/core/account/session';
import { isSameId } from '@/core/session/ids';
import { getCachedData, invalidateCache } from '@/core/session/responseCache';
import type { AccountProfile } from '@/core/session/types';

/**
 * The signed-in user's profile as it was kept last. Entries of older versions do not name their account: one of somebody
 * else is removed, with everything that was kept along with it.
 */
export async function getOwnCachedProfile(cacheKey: string, keysAlongWithIt: readonly string[]) {
  const [profile, user] = await Promise.all([getCachedData<AccountProfile>(cacheKey), getUserData()]);
  if (!profile?.id || !user?.id || isSameId(profile.id, user.id)) return profile;
  await invalidateCache(keysAlongWithIt);
  return null;
}
