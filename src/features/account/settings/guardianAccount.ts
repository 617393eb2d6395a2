import { guardianAPI } from '@/core/account/guardianAPI';
import { getAuthToken } from '@/core/account/session';
import { ExplainedError } from '@/core/http/apiErrors';
import { idOf, record, rows, textOf } from '@/core/reading/readers';
import { STORAGE_KEYS } from '@/core/session/config';
import { readStudent } from '@/core/session/readSession';
import { getCachedData, setCachedData } from '@/core/session/responseCache';
import { parseStored } from '@/core/session/storedSession';
import type { AccountProfile, RecordId, SelectedStudent } from '@/core/session/types';
import { store } from '@/platform/store';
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
const readOlderChild = record({ id: idOf, name: textOf, grade: textOf, rollNo: textOf, profileImage: textOf });

function readKeptChild(kept: unknown): SelectedStudent {
  const { id, name, rollNo: student_id, profileImage: profile_image, ...older } = readOlderChild(kept);
  if (!student_id) return readStudent(kept);
  const [grade, ...section] = older.grade.split(' ');
  return { id, name, student_id, profile_image, grade, section: section.join(' ') || 'N/A' };
}

async function readKept(): Promise<Partial<GuardianAccount>> {
  const profile = await getOwnCachedProfile(PROFILE_KEY, GUARDIAN_CACHE_KEYS);
  if (!profile) return {};
  const children = await getCachedData(CHILDREN_KEY);
  return {
    profile,
    hasTeacherRole: await roleSwitchService.shouldShowRoleSwitch(undefined, profile.roles),
    ...(children ? { children: rows(readKeptChild)(children) } : undefined),
  };
}

async function fetchProfile(): Promise<Partial<GuardianAccount>> {
  try {
    const { user: profile, roles } = await guardianAPI.getProfile();
    if (!profile) return {};
    await setCachedData(PROFILE_KEY, profile);
    return { profile, hasTeacherRole: await roleSwitchService.shouldShowRoleSwitch(roles, profile.roles) };
  } catch (failure) {
    // To the school's own "no", the page says that the sign-in has failed.
    return failure instanceof ExplainedError ? {} : { failure };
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
  readStudent(parseStored(await store.getItem(STORAGE_KEYS.SELECTED_STUDENT).catch(() => null)));

/** What could not be loaded stays as it was. */
export async function loadGuardianAccount(last = NOTHING): Promise<GuardianAccount> {
  if (!(await getAuthToken())) return { ...NOTHING, failure: new Error('Please login first') };
  const kept = await readKept();
  const known = { ...last, ...kept, failure: undefined, storedChildId: (await readStoredChild()).id };
  if (kept.profile && kept.children) return known;
  const [profile, children] = await Promise.all([fetchProfile(), fetchChildren()]);
  return { ...known, ...profile, ...children };
}
