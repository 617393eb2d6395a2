import { apiPath } from '@/core/http/apiPath';
import { ask, noneAt404, put } from '@/core/http/ask';
import type { RecordId } from '@/core/session/types';
import { readClassExams, readClassList, readClassRankings, readClassRoster, readClassTeachers } from './classTypes';

const createClassReads = (portal: 'teacher' | 'admin') => ({
  getClassStudents: (classId: RecordId) =>
    ask(apiPath`/${portal}/classes/${classId}/students`, readClassRoster, noneAt404(readClassRoster({ students: [] }))),

  getClassTeachers: (classId: RecordId) =>
    ask(apiPath`/${portal}/classes/${classId}/teachers`, readClassTeachers, noneAt404([])),

  getClassExams: (classId: RecordId) =>
    ask(apiPath`/${portal}/classes/${classId}/exams`, readClassExams, noneAt404([])),

  getClassRankings: (classId: RecordId, examId: RecordId) =>
    ask(apiPath`/${portal}/classes/${classId}/rankings`, readClassRankings, {
      params: { exam_id: examId },
      ...noneAt404(readClassRankings({ rankings: [] })),
    }),
});

export const classService = {
  ...createClassReads('teacher'),

  getClasses: () => ask('/teacher/classes', readClassList, noneAt404(readClassList({ classes: [] }))),

  assignClassLeader: (classId: RecordId, studentId: RecordId) =>
    put(apiPath`/teacher/classes/${classId}/class-leader`, { student_id: studentId }),
};

export const adminClassService = {
  ...createClassReads('admin'),

  getClasses: () => ask('/admin/classes', readClassList),
};
