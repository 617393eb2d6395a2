import type { Reader } from '@/core/reading/readers';
import { getCachedData, setCachedData } from '@/core/session/responseCache';
import type { RecordId, SelectedStudent } from '@/core/session/types';
import { readStudentRecord, type StudentRecord } from '../shared/studentRecord';
import {
  type GuardianStudentProfile,
  type GuardianStudentRankings,
  type GuardianSubjectGrade,
  profileAPI,
  readProfile,
  readRankings,
  readSubjectGrades,
} from './profileAPI';

/** What could not be loaded is missing. */
export type ChildProfile = {
  profile?: GuardianStudentProfile;
  rankings?: GuardianStudentRankings;
  subjects?: GuardianSubjectGrade[];
};

async function readKept<Part>(cacheKey: string, read: Reader<Part>) {
  const kept = await getCachedData(cacheKey);
  return kept ? read(kept) : undefined;
}

async function readCache(childId: RecordId): Promise<ChildProfile | undefined> {
  const [profile, rankings, subjects] = await Promise.all([
    readKept(`student_profile_${childId}`, readProfile),
    readKept(`student_rankings_${childId}`, readRankings),
    readKept(`student_subjects_${childId}`, readSubjectGrades),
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
  const cached = last ? undefined : await readCache(childId);
  if (cached) return cached;
  const [profile, rankings, subjects] = await Promise.all([
    loadPart(`student_profile_${childId}`, profileAPI.getFullProfile(childId), last?.profile),
    loadPart(`student_rankings_${childId}`, profileAPI.getRankings(childId), last?.rankings),
    loadPart(`student_subjects_${childId}`, profileAPI.getSubjectPerformance(childId), last?.subjects),
  ]);
  return { profile, rankings, subjects };
}

const filledOf = (facts: Partial<StudentRecord>) =>
  Object.fromEntries(Object.entries(facts).filter(([, fact]) => !!fact));

/** The profile's own facts, and for those that it lacks what the list of children says. */
export function toStudentRecord(profile: GuardianStudentProfile, child: SelectedStudent): StudentRecord {
  const { guardian_information: guardian, ...groups } = profile;
  const guardianFacts = {
    guardian_name: guardian.name,
    guardian_email: guardian.email,
    guardian_phone: guardian.phone,
    guardian_relationship: guardian.relationship,
  };
  return Object.assign(
    readStudentRecord({ ...child, current_grade: child.grade, current_class: child.section }),
    ...[...Object.values(groups), guardianFacts].map(filledOf),
  );
}
