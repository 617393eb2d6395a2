import { apiPath } from '@/core/http/apiPath';
import { ask, put } from '@/core/http/ask';
import type { RecordId } from '@/core/session/types';
import { readClassExams, readClassList, readClassRankings, readClassRoster, readClassTeachers } from './classTypes';

const orNone = <Value>(none: Value) => ({ none, isNoneAt404: true });

const createClassReads = (portal: 'teacher' | 'admin') => ({
  getClassStudents: (classId: RecordId) =>
    ask(apiPath`/${portal}/classes/${classId}/students`, readClassRoster, orNone(readClassRoster({ students: [] }))),

  getClassTeachers: (classId: RecordId) =>
    ask(apiPath`/${portal}/classes/${classId}/teachers`, readClassTeachers, orNone([])),

  getClassExams: (classId: RecordId) => ask(apiPath`/${portal}/classes/${classId}/exams`, readClassExams, orNone([])),

  getClassRankings: (classId: RecordId, examId: RecordId) =>
    ask(apiPath`/${portal}/classes/${classId}/rankings`, readClassRankings, {
      params: { exam_id: examId },
      ...orNone(readClassRankings({ rankings: [] })),
    }),
});

export const classService = {
  ...createClassReads('teacher'),

  getClasses: () => ask('/teacher/classes', readClassList, orNone(readClassList({ classes: [] }))),

  assignClassLeader: (classId: RecordId, studentId: RecordId) =>
    put(apiPath`/teacher/classes/${classId}/class-leader`, { student_id: studentId }),
};

export const adminClassService = {
  ...createClassReads('admin'),

  getClasses: () => ask('/admin/classes', readClassList),
};
