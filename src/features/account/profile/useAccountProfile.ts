import { useEffect, useState } from 'react';
import { profileAPI } from '@/core/account/contexts';
import { getUserData } from '@/core/account/session';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { onLogout } from '@/core/session/authEvents';
import { rememberMembership } from '@/core/session/rememberSession';
import { setCachedData, TEACHER_PORTAL_CACHE_KEYS } from '@/core/session/responseCache';
import type { AccountProfile } from '@/core/session/types';
import { getOwnCachedProfile } from '../ownCachedProfile';

async function loadProfile(cacheKey: string, last?: AccountProfile | null): Promise<AccountProfile | null> {
  const cached = await getOwnCachedProfile(cacheKey, TEACHER_PORTAL_CACHE_KEYS);
  if (cached) return cached;
  try {
    const isSameMembership = rememberMembership();
    const { user } = await profileAPI.getProfile();
    if (user) {
      if (isSameMembership()) await setCachedData(cacheKey, user);
      return user;
    }
  } catch {
    // What is known already is enough to go on with.
  }
  // The headers of the other screens may know more.
  const shown = await getOwnCachedProfile('profile', TEACHER_PORTAL_CACHE_KEYS);
  return shown ?? last ?? (await getUserData());
}

/** The signed-in user: as the device saw them last, else from the server. Until it answers, what the session knows. */
export function useAccountProfile(cacheKey: string): AccountProfile | null {
  const [isSignedIn, setIsSignedIn] = useState(true);
  const [sessionUser, setSessionUser] = useState<AccountProfile | null>(null);
  useEffect(() => {
    void getUserData().then(setSessionUser);
    return onLogout(() => setIsSignedIn(false));
  }, []);
  const { data } = useKeyedLoad<AccountProfile | null>(
    isSignedIn ? cacheKey : null,
    (last) => loadProfile(cacheKey, last),
    { refreshesOnReturn: true },
  );
  return data ?? (isSignedIn ? sessionUser : null);
}
