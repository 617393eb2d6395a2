import { isCancel } from 'axios';
import { useCallback, useEffect, useState } from 'react';
import { extractApiErrorMessage, isUnauthorizedApiError } from '../http/apiErrors';
import { onGlobalRefresh, onLogin, onLogout, onRoleSwitched } from '../session/authEvents';
import { isSameId } from '../session/ids';
import { rememberMembership } from '../session/rememberSession';
import { clearTeacherPortalCache, getCachedData, isCacheStale, setCachedData } from '../session/responseCache';
import type { AccountProfile } from '../session/types';
import { profileAPI } from './contexts';
import {
  clearPersistedSchoolBranding,
  getPersistedSchoolBranding,
  peekPersistedSchoolBranding,
  savePersistedSchoolBranding,
} from './schoolBranding';
import { getActiveRole, getAuthToken, getUserData } from './session';

type ProfileSchool = { name?: string; logo?: string };

type ProfileData = {
  profile: AccountProfile | null;
  school: ProfileSchool | null;
  isLoading: boolean;
  error: string | null;
};
export type ProfileState = ProfileData & { refetch: () => Promise<void> };

type Show = (change: Partial<ProfileData>) => void;

const NOTHING: ProfileData = { profile: null, school: null, isLoading: false, error: null };
const LOAD_FAILED = 'Failed to load profile';

async function showBranding(show: Show) {
  const branding = await getPersistedSchoolBranding();
  if (branding) show({ school: branding });
}

/** Shows the profile that the device holds; false when it holds none of this user. */
async function showCached(show: Show): Promise<boolean> {
  const [profile, school, user] = await Promise.all([
    getCachedData<AccountProfile>('profile'),
    getCachedData<ProfileSchool>('school_info'),
    getUserData(),
  ]);
  if (!profile) return false;
  if (user?.id && profile.id && !isSameId(profile.id, user.id)) {
    await clearTeacherPortalCache();
    await clearPersistedSchoolBranding();
    return false;
  }
  show(school ? { profile, school, isLoading: false } : { profile, isLoading: false });
  if (!school) await showBranding(show);
  return true;
}

async function requestProfile() {
  try {
    return await profileAPI.getProfile();
  } catch (error) {
    // The server refuses a token whose membership does not fit; each request matches the membership anew.
    if (!isUnauthorizedApiError(error) || !(await getActiveRole())) throw error;
    return profileAPI.getProfile();
  }
}

let underWay: ReturnType<typeof requestProfile> | undefined;
const forgetRequest = () => {
  underWay = undefined;
};
// In another membership the answer is another one.
onLogout(forgetRequest);
onRoleSwitched(forgetRequest);

/** All headers ask at the same moment, and one answer serves them. */
function shareRequest() {
  underWay ??= requestProfile().finally(forgetRequest);
  return underWay;
}

async function loadFromServer(show: Show) {
  // A reply that comes late must not bring the last user back, nor the school that they have left.
  const isSameMembership = rememberMembership();
  try {
    const { user: profile, school } = await shareRequest();
    if (!isSameMembership()) return;
    if (!profile) throw new Error(LOAD_FAILED);
    show(school ? { profile, school } : { profile });
    await Promise.all([
      setCachedData('profile', profile),
      school ? setCachedData('school_info', school) : showBranding(show),
      school && savePersistedSchoolBranding(school),
    ]);
  } catch (error) {
    if (isCancel(error) || !isSameMembership()) return;
    await showBranding(show);
    if (!isUnauthorizedApiError(error)) show({ error: extractApiErrorMessage(error) || LOAD_FAILED });
  }
}

async function loadProfile(kind: 'full' | 'quiet', show: Show) {
  if (await getAuthToken()) {
    show(kind === 'full' ? { isLoading: true, error: null } : { error: null });
    if (kind === 'full' && (await showCached(show))) {
      if (await isCacheStale('profile')) void loadProfile('quiet', show);
      return;
    }
    await loadFromServer(show);
  }
  show({ isLoading: false });
}

/** The signed-in user and their school, for headers: first as the device last saw them, then from the server. */
export function useProfile(): ProfileState {
  const [data, setData] = useState<ProfileData>(() => ({
    ...NOTHING,
    school: peekPersistedSchoolBranding(),
    isLoading: true,
  }));
  const show = useCallback<Show>((change) => setData((old) => ({ ...old, ...change })), []);
  const refetch = useCallback(() => loadProfile('quiet', show), [show]);

  useEffect(() => {
    void loadProfile('full', show);
    const unsubscribe = [
      onLogin(() => void refetch()),
      onGlobalRefresh(() => void refetch()),
      onLogout(() => show(NOTHING)),
    ];
    return () => {
      for (const stop of unsubscribe) stop();
    };
  }, [show, refetch]);

  return { ...data, refetch };
}
