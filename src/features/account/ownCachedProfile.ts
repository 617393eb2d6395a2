import { getUserData } from '@/core/account/session';
import { optional } from '@/core/reading/readers';
import { isSameId } from '@/core/session/ids';
import { readProfile } from '@/core/session/readSession';
import { getCachedData, invalidateCache } from '@/core/session/responseCache';

/**
 * The signed-in user's profile as it was kept last. Entries of older versions do not name their account: one of somebody
 * else is removed, with everything that was kept along with it.
 */
export async function getOwnCachedProfile(cacheKey: string, keysAlongWithIt: readonly string[]) {
  const [kept, user] = await Promise.all([getCachedData(cacheKey), getUserData()]);
  const profile = optional(readProfile)(kept) ?? null;
  if (!profile?.id || !user?.id || isSameId(profile.id, user.id)) return profile;
  await invalidateCache(keysAlongWithIt);
  return null;
}
