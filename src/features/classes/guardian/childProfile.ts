import { dataOf, listOf } from '@/core/http/replies';
import { getCachedData, setCachedData } from '@/core/session/responseCache';
import type { RecordId } from '@/core/session/types';
import type { StudentRecord } from '../shared/studentRecord';
import {
  type ChildRecord,
  type GuardianStudentProfile,
  type GuardianStudentRankings,
  type GuardianSubjectGrade,
  profileAPI,
} from './profileAPI';

/** What could not be loaded is missing. */
export type ChildProfile = {
  profile?: GuardianStudentProfile;
  rankings?: GuardianStudentRankings;
  subjects?: GuardianSubjectGrade[];
};

async function readCache(childId: RecordId): Promise<ChildProfile | null> {
  const [profile, rankings, subjects] = await Promise.all([
    getCachedData<GuardianStudentProfile>(`student_profile_${childId}`),
    getCachedData<GuardianStudentRankings>(`student_rankings_${childId}`),
    getCachedData<GuardianSubjectGrade[]>(`student_subjects_${childId}`),
  ]);
  return profile && rankings && subjects && { profile, rankings, subjects };
}

/** Keeps what comes for the next time. What does not come stays as it was. */
async function loadPart<Part>(cacheKey: string, fetchPart: Promise<Part>, last: Part | undefined) {
  try {
    const part = await fetchPart;
    await setCachedData(cacheKey, part);
    return part;
  } catch {
    return last;
  }
}

/** The device's copy will do when the screen opens, if it is whole; after that the server is asked. */
export async function getChildProfile(childId: RecordId, last: ChildProfile | undefined): Promise<ChildProfile> {
  const cached = last ? null : await readCache(childId);
  if (cached) return cached;
  const fetchSubjects = async () => listOf((await dataOf(profileAPI.getSubjectPerformance(childId))).subjects);
  const [profile, rankings, subjects] = await Promise.all([
    loadPart(`student_profile_${childId}`, dataOf(profileAPI.getFullProfile(childId)), last?.profile),
    loadPart(`student_rankings_${childId}`, dataOf(profileAPI.getRankings(childId)), last?.rankings),
    loadPart(`student_subjects_${childId}`, fetchSubjects(), last?.subjects),
  ]);
  return { profile, rankings, subjects };
}

const filledOf = (record: object) => Object.fromEntries(Object.entries(record).filter(([, value]) => !!value));

/** The profile's own facts, and for those that it lacks what the list of children says. */
export function toStudentRecord(profile: GuardianStudentProfile, child: ChildRecord): StudentRecord {
  const { name, email, phone, relationship } = profile.guardian_information ?? {};
  return {
    ...child,
    current_grade: child.grade,
    current_class: child.section,
    ...filledOf({
      ...profile.basic_information,
      ...profile.personal_information,
      ...profile.academic_information,
      ...profile.medical,
      guardian_name: name,
      guardian_email: email,
      guardian_phone: phone,
      guardian_relationship: relationship,
    }),
  };
}

/** Either record may say so. */
export const isClassLeader = (profile: GuardianStudentProfile, child: ChildRecord) =>
  profile.basic_information?.is_class_leader === 1 || child.is_class_leader === 1;
