import { apiPath } from '@/core/http/client';
import type { RecordId, SelectedStudent } from '@/core/session/types';
import { get } from '../shared/requests';
import type { StudentRecord } from '../shared/studentRecord';

/** The list of children may bring more of a child than the app needs elsewhere. */
export type ChildRecord = SelectedStudent & Omit<StudentRecord, keyof SelectedStudent>;

export type GuardianStudentProfile = {
  basic_information?: Pick<StudentRecord, 'name' | 'student_id' | 'date_of_joining' | 'is_class_leader'>;
  personal_information?: StudentRecord;
  academic_information?: StudentRecord;
  medical?: StudentRecord;
  guardian_information?: { name?: string; email?: string; phone?: string; relationship?: string };
};

export type GuardianExamRanking = {
  id?: RecordId;
  name?: string;
  name_mm?: string;
  total_score?: number | string;
  class_rank?: number;
  grade_rank?: number;
};

export type GuardianStudentRankings = {
  /** 0 where the child has none. */
  current_class_rank?: number;
  current_grade_rank?: number;
  exam_history?: GuardianExamRanking[];
};

export type GuardianSubjectGrade = { name?: string; grade?: string };

/** What the school keeps about a guardian's child. */
export const profileAPI = {
  getFullProfile: (childId: RecordId) =>
    get<GuardianStudentProfile>(apiPath`/guardian/students/${childId}/profile/full`),
  getRankings: (childId: RecordId) =>
    get<GuardianStudentRankings>(apiPath`/guardian/students/${childId}/profile/rankings`),
  getSubjectPerformance: (childId: RecordId) =>
    get<{ subjects?: GuardianSubjectGrade[] }>(apiPath`/guardian/students/${childId}/profile/subject-performance`),
};
