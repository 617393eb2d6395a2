import { useChildLoad } from '@/core/account/useChildLoad';
import { soon } from '@/core/http/soon';
import type { Reader } from '@/core/reading/readers';
import { getCachedData, setCachedData } from '@/core/session/responseCache';
import type { SelectedStudent } from '@/core/session/types';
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

/** The device's copy will do when the screen opens; after that the server is asked. What comes is kept for the next time. */
async function getPart<Part>(cacheKey: string, read: Reader<Part>, fetchPart: () => Promise<Part>, last?: Part) {
  const kept = last ? undefined : await getCachedData(cacheKey);
  if (kept) return read(kept);
  const part = await fetchPart();
  await setCachedData(cacheKey, part);
  return part;
}

/** The parts of the chosen child's profile, each as soon as it has come. */
export function useChildProfile() {
  const profile = useChildLoad<GuardianStudentProfile>({ subject: 'profile' }, ({ id }, last) =>
    getPart(`student_profile_${id}`, readProfile, () => profileAPI.getFullProfile(id), last),
  );
  const rankings = useChildLoad<GuardianStudentRankings>({ subject: 'rankings' }, ({ id }, last) =>
    soon(getPart(`student_rankings_${id}`, readRankings, () => profileAPI.getRankings(id), last)),
  );
  const subjects = useChildLoad<GuardianSubjectGrade[]>({ subject: 'subjects' }, ({ id }, last) =>
    soon(getPart(`student_subjects_${id}`, readSubjectGrades, () => profileAPI.getSubjectPerformance(id), last)),
  );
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
