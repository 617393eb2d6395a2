import { apiPath } from '@/core/http/client';
import type { RecordId } from '@/core/session/types';
import { get, getOr } from '../shared/requests';
import type { StudentAttendance, StudentRankings, StudentRemark, TeacherStudentProfile } from './studentTypes';

/** What a teacher may know of one student. */
export const studentService = {
  getStudentProfile: (id: RecordId) => get<TeacherStudentProfile>(apiPath`/teacher/students/${id}/profile`),

  getStudentAttendance: (id: RecordId) => get<StudentAttendance>(apiPath`/teacher/students/${id}/attendance`),

  getStudentRemarks: (id: RecordId) =>
    getOr<{ remarks?: StudentRemark[] }>({ remarks: [] }, apiPath`/teacher/students/${id}/remarks`),

  getStudentRankings: (id: RecordId) => get<StudentRankings>(apiPath`/teacher/students/${id}/rankings`),
};
