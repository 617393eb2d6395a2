import { apiPath, client } from '@/core/http/client';
import type { ApiResponse, RecordId } from '@/core/session/types';
import type {
  AcademicReportClass,
  AcademicReportSubject,
  Discipline,
  DisciplineSubmission,
  GuardianMonthReport,
  LessonProgress,
  LessonProgressHistory,
  StudentsOfSource,
  SubjectLessons,
} from './academicReportTypes';

const get = async <Data>(path: string, params?: object): Promise<ApiResponse<Data>> =>
  (await client.get(path, { params })).data;
const post = async (path: string, body: object): Promise<ApiResponse> => (await client.post(path, body)).data;

const disciplineOf = (studentId: RecordId) => apiPath`/teacher/academic-report/students/${studentId}/discipline`;
const lessonsOf = (subjectId: RecordId, studentId: RecordId) =>
  apiPath`/teacher/academic-report/subjects/${subjectId}/students/${studentId}/lesson-progress`;

/** The reports that teachers write each month, and that guardians read. Months are written "2026-03". */
export const academicReportService = {
  getClasses: () => get<{ classes?: AcademicReportClass[] }>('/teacher/academic-report/classes'),
  getSubjects: () => get<{ subjects?: AcademicReportSubject[] }>('/teacher/academic-report/subjects'),
  getClassStudents: (classId: RecordId) =>
    get<StudentsOfSource>(apiPath`/teacher/academic-report/classes/${classId}/students`),
  getSubjectStudents: (subjectId: RecordId) =>
    get<StudentsOfSource>(apiPath`/teacher/academic-report/subjects/${subjectId}/students`),

  getDisciplines: () => get<{ disciplines?: Discipline[] }>('/teacher/academic-report/disciplines'),
  getStudentDisciplineHistory: (studentId: RecordId, month: string, classId: RecordId) =>
    get<{ submissions?: DisciplineSubmission[] }>(disciplineOf(studentId), { month, class_id: classId }),
  submitStudentDisciplineReport: (studentId: RecordId, report: DisciplineSubmission & { class_id: RecordId }) =>
    post(disciplineOf(studentId), report),

  getSubjectLessons: (subjectId: RecordId) =>
    get<SubjectLessons>(apiPath`/teacher/academic-report/subjects/${subjectId}/lessons`),
  getStudentSubjectLessonProgressHistory: (subjectId: RecordId, studentId: RecordId, month: string) =>
    get<LessonProgressHistory>(lessonsOf(subjectId, studentId), { month }),
  submitStudentSubjectLessonProgress: (
    subjectId: RecordId,
    studentId: RecordId,
    report: Omit<LessonProgress, 'submit_date'> & { completed_date: string },
  ) => post(lessonsOf(subjectId, studentId), report),

  getGuardianAcademicReport: (month: string, studentId: RecordId) =>
    get<GuardianMonthReport>('/guardian/academic-report', { month, student_id: studentId }),
};
