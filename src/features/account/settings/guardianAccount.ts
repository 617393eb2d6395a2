import { guardianAPI } from '@/core/account/guardianAPI';
import { getAuthToken } from '@/core/account/session';
import { listOf } from '@/core/http/replies';
import { STORAGE_KEYS } from '@/core/session/config';
import { getCachedData, setCachedData } from '@/core/session/responseCache';
import { parseStored } from '@/core/session/storedSession';
import type { AccountProfile, RecordId, SelectedStudent } from '@/core/session/types';
import { store } from '@/platform/store';
import { accountAPI } from '../accountAPI';
import { getOwnCachedProfile } from '../ownCachedProfile';
import { roleSwitchService } from '../roleSwitchService';

const PROFILE_KEY = 'guardian_profile';
export const CHILDREN_KEY = 'guardian_students';
export const GUARDIAN_CACHE_KEYS = [PROFILE_KEY, CHILDREN_KEY];

export type GuardianAccount = {
  profile?: AccountProfile;
  children: SelectedStudent[];
  /** As the device holds it: the app itself only knows the chosen child once the server has answered. */
  storedChildId?: RecordId;
  hasTeacherRole: boolean;
  /** Why the last request for the profile failed. */
  failure?: unknown;
};

const NOTHING: GuardianAccount = { children: [], hasTeacherRole: false };

/** A child as older versions kept it, with grade and section in one text. */
type OlderChild = { id: RecordId; name: string; grade: string; rollNo: string; profileImage?: string };

function toChild(kept: SelectedStudent | OlderChild): SelectedStudent {
  if (!('rollNo' in kept)) return kept;
  const { id, name, rollNo: student_id, profileImage: profile_image } = kept;
  const [grade, ...section] = kept.grade.split(' ');
  return { id, name, student_id, profile_image, grade: grade || kept.grade, section: section.join(' ') || 'N/A' };
}

async function readKept(): Promise<Partial<GuardianAccount>> {
  const profile = await getOwnCachedProfile(PROFILE_KEY, GUARDIAN_CACHE_KEYS);
  if (!profile) return {};
  const children = await getCachedData<(SelectedStudent | OlderChild)[]>(CHILDREN_KEY);
  return {
    profile,
    hasTeacherRole: await roleSwitchService.shouldShowRoleSwitch(undefined, profile.roles),
    ...(children && { children: listOf(children).map(toChild) }),
  };
}

async function fetchProfile(): Promise<Partial<GuardianAccount>> {
  try {
    const { success, data } = await accountAPI.getParentProfile();
    if (success !== true || !data?.user) return {};
    const { user: profile, roles } = data;
    await setCachedData(PROFILE_KEY, profile);
    return { profile, hasTeacherRole: await roleSwitchService.shouldShowRoleSwitch(roles, profile.roles) };
  } catch (failure) {
    return { failure };
  }
}

async function fetchChildren(): Promise<Partial<GuardianAccount>> {
  try {
    const children = await guardianAPI.getStudents();
    await setCachedData(CHILDREN_KEY, children);
    return { children };
  } catch {
    // Everything else on the screen works without them.
    return {};
  }
}

const readStoredChild = async () =>
  parseStored<SelectedStudent>(await store.getItem(STORAGE_KEYS.SELECTED_STUDENT).catch(() => null));

/** What could not be loaded stays as it was. */
export async function loadGuardianAccount(last = NOTHING): Promise<GuardianAccount> {
  if (!(await getAuthToken())) return { ...NOTHING, failure: new Error('Please login first') };
  const kept = await readKept();
  const known = { ...last, ...kept, failure: undefined, storedChildId: (await readStoredChild())?.id };
  if (kept.profile && kept.children) return known;
  const [profile, children] = await Promise.all([fetchProfile(), fetchChildren()]);
  return { ...known, ...profile, ...children };
}
