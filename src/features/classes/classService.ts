import { apiPath, client } from '@/core/http/client';
import type { ApiResponse, RecordId } from '@/core/session/types';
import type { ClassExam, ClassList, ClassRankings, ClassRoster, ClassTeacher } from './classTypes';
import { get, getOr } from './shared/requests';

const createClassReads = (portal: 'teacher' | 'admin') => ({
  getClassStudents: (classId: RecordId) =>
    getOr<ClassRoster>({ students: [] }, apiPath`/${portal}/classes/${classId}/students`),

  getClassTeachers: (classId: RecordId) =>
    getOr<{ teachers?: ClassTeacher[] }>({ teachers: [] }, apiPath`/${portal}/classes/${classId}/teachers`),

  getClassExams: (classId: RecordId) =>
    getOr<{ exams?: ClassExam[] }>({ exams: [] }, apiPath`/${portal}/classes/${classId}/exams`),
});

export const classService = {
  ...createClassReads('teacher'),

  getClasses: () => getOr<ClassList>({ classes: [], total_classes: 0, total_students: 0 }, '/teacher/classes'),

  getClassRankings: (classId: RecordId, examId: RecordId) =>
    get<ClassRankings>(apiPath`/teacher/classes/${classId}/rankings`, { exam_id: examId }),

  async assignClassLeader(classId: RecordId, studentId: RecordId): Promise<ApiResponse> {
    const body = { student_id: studentId };
    return (await client.put(apiPath`/teacher/classes/${classId}/class-leader`, body)).data;
  },
};

export const adminClassService = {
  ...createClassReads('admin'),

  getClasses: () => get<ClassList>('/admin/classes'),

  getClassRankings: (classId: RecordId, examId: RecordId) =>
    getOr<ClassRankings>({ rankings: [] }, apiPath`/admin/classes/${classId}/rankings`, { exam_id: examId }),
};
