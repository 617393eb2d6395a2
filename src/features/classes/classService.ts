import { apiPath } from '@/core/http/apiPath';
import { ask, noneAt404, post, put } from '@/core/http/ask';
import type { RecordId } from '@/core/session/types';
import {
  readClassExams,
  readClassList,
  readClassRankings,
  readClassRoster,
  readClassTeachers,
  readSwitchRequests,
} from './classTypes';

const getRoster = (path: string) => ask(path, readClassRoster, noneAt404(readClassRoster({ students: [] })));

const createClassReads = (portal: 'teacher' | 'admin') => ({
  getClassStudents: (classId: RecordId) => getRoster(apiPath`/${portal}/classes/${classId}/students`),

  getClassTeachers: (classId: RecordId) =>
    ask(apiPath`/${portal}/classes/${classId}/teachers`, readClassTeachers, noneAt404([])),

  getClassExams: (classId: RecordId) =>
    ask(apiPath`/${portal}/classes/${classId}/exams`, readClassExams, noneAt404([])),

  getClassRankings: (classId: RecordId, examId?: RecordId) =>
    ask(apiPath`/${portal}/classes/${classId}/rankings`, readClassRankings, {
      params: { exam_id: examId || undefined },
      ...noneAt404(readClassRankings({ rankings: [] })),
    }),
});

export const classService = {
  ...createClassReads('teacher'),

  getClasses: () => ask('/teacher/classes', readClassList, noneAt404(readClassList({ classes: [] }))),

  assignClassLeader: (classId: RecordId, studentId: RecordId) =>
    put(apiPath`/teacher/classes/${classId}/class-leader`, { student_id: studentId }),

  getSubjectStudents: (subjectId: RecordId) => getRoster(apiPath`/teacher/subjects/${subjectId}/students`),

  getSwitchRequests: (classId: RecordId) =>
    ask(
      apiPath`/teacher/classes/${classId}/switch-requests`,
      readSwitchRequests,
      noneAt404({ outgoing_requests: [], incoming_requests: [] }),
    ),

  createSwitchRequest: (classId: RecordId, request: Record<string, unknown>) =>
    post(apiPath`/teacher/classes/${classId}/switch-requests`, request),

  updateSwitchRequest: (classId: RecordId, requestId: RecordId, changes: Record<string, unknown>) =>
    put(apiPath`/teacher/classes/${classId}/switch-requests/${requestId}`, changes),
};

export const adminClassService = {
  ...createClassReads('admin'),

  getClasses: () => ask('/admin/classes', readClassList),
};
