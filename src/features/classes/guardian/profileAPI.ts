import { apiPath } from '@/core/http/apiPath';
import { ask, noneAt404 } from '@/core/http/ask';
import { field, numberOf, record, rows, textOf, type ValueOf } from '@/core/reading/readers';
import type { RecordId } from '@/core/session/types';
import { factOf, readStudentRecord } from '../shared/studentRecord';

/** The facts come in groups, and each group has its own ones. */
export const readProfile = record({
  basic_information: readStudentRecord,
  personal_information: readStudentRecord,
  academic_information: readStudentRecord,
  medical: readStudentRecord,
  guardian_information: record({ name: factOf, email: factOf, phone: factOf, relationship: factOf }),
});
export type GuardianStudentProfile = ValueOf<typeof readProfile>;

const readExamRanking = record({
  name: textOf,
  name_mm: textOf,
  total_score: textOf,
  class_rank: numberOf,
  grade_rank: numberOf,
});
export type GuardianExamRanking = ValueOf<typeof readExamRanking>;

export const readRankings = record({
  /** 0 where the child has none. */
  current_class_rank: numberOf,
  current_grade_rank: numberOf,
  exam_history: rows(readExamRanking),
});
export type GuardianStudentRankings = ValueOf<typeof readRankings>;

export const readSubjectGrades = rows(record({ name: textOf, grade: textOf }));
export type GuardianSubjectGrade = ValueOf<typeof readSubjectGrades>[number];

/** What the school keeps about a guardian's child. */
export const profileAPI = {
  getFullProfile: (childId: RecordId) => ask(apiPath`/guardian/students/${childId}/profile/full`, readProfile),
  /** A new pupil has none. */
  getRankings: (childId: RecordId) =>
    ask(apiPath`/guardian/students/${childId}/profile/rankings`, readRankings, noneAt404(readRankings({}))),
  getSubjectPerformance: (childId: RecordId) =>
    ask(apiPath`/guardian/students/${childId}/profile/subject-performance`, field('subjects', readSubjectGrades)),
};
