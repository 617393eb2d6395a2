import { apiPath } from '@/core/http/apiPath';
import { ask } from '@/core/http/ask';
import type { RecordId } from '@/core/session/types';
import { readStudentAttendance, readStudentProfile, readStudentRankings, readStudentRemarks } from './studentTypes';

/** What a teacher may know of one student. */
export const studentService = {
  getStudentProfile: (id: RecordId) => ask(apiPath`/teacher/students/${id}/profile`, readStudentProfile),

  getStudentAttendance: (id: RecordId) => ask(apiPath`/teacher/students/${id}/attendance`, readStudentAttendance),

  getStudentRemarks: (id: RecordId) =>
    ask(apiPath`/teacher/students/${id}/remarks`, readStudentRemarks, { none: [], isNoneAt404: true }),

  getStudentRankings: (id: RecordId) => ask(apiPath`/teacher/students/${id}/rankings`, readStudentRankings),
};
