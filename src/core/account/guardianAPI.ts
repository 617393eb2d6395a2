import { ask, post } from '../http/ask';
import { requiredRows } from '../reading/readers';
import { readOwnProfile, readStudent } from '../session/readSession';
import type { RecordId } from '../session/types';

export const guardianAPI = {
  getStudents: () => ask('/guardian/students', requiredRows(readStudent)),
  getProfile: () => ask('/auth/profile', readOwnProfile),
  switchStudent: (studentId: RecordId) => post('/guardian/students/switch', { student_id: studentId }),
};
