import { apiPath } from '@/core/http/apiPath';
import { ask, post } from '@/core/http/ask';
import { field, requiredRows } from '@/core/reading/readers';
import type { RecordId } from '@/core/session/types';
import {
  type DisciplineSubmission,
  type LessonProgress,
  readDiscipline,
  readDisciplineSubmission,
  readMonthReport,
  readReportClass,
  readReportSubject,
  readStudentsOfSource,
  readSubjectLessons,
} from './academicReportTypes';
import { readProgress } from './monthly/lessonRules';

const disciplineOf = (studentId: RecordId) => apiPath`/teacher/academic-report/students/${studentId}/discipline`;
const lessonsOf = (subjectId: RecordId, studentId: RecordId) =>
  apiPath`/teacher/academic-report/subjects/${subjectId}/students/${studentId}/lesson-progress`;

/** The reports that teachers write each month, and that guardians read. Months are written "2026-03". */
export const academicReportService = {
  getClasses: () => ask('/teacher/academic-report/classes', field('classes', requiredRows(readReportClass))),
  getSubjects: () => ask('/teacher/academic-report/subjects', field('subjects', requiredRows(readReportSubject))),
  getClassStudents: (classId: RecordId) =>
    ask(apiPath`/teacher/academic-report/classes/${classId}/students`, readStudentsOfSource),
  getSubjectStudents: (subjectId: RecordId) =>
    ask(apiPath`/teacher/academic-report/subjects/${subjectId}/students`, readStudentsOfSource),

  getDisciplines: () => ask('/teacher/academic-report/disciplines', field('disciplines', requiredRows(readDiscipline))),
  getStudentDisciplineHistory: (studentId: RecordId, month: string, classId: RecordId) =>
    ask(disciplineOf(studentId), field('submissions', requiredRows(readDisciplineSubmission)), {
      params: { month, class_id: classId },
    }),
  submitStudentDisciplineReport: (studentId: RecordId, report: DisciplineSubmission & { class_id: RecordId }) =>
    post(disciplineOf(studentId), report),

  getSubjectLessons: (subjectId: RecordId) =>
    ask(apiPath`/teacher/academic-report/subjects/${subjectId}/lessons`, readSubjectLessons),
  getStudentSubjectLessonProgressHistory: (subjectId: RecordId, studentId: RecordId, month: string) =>
    ask(lessonsOf(subjectId, studentId), readProgress, { params: { month } }),
  submitStudentSubjectLessonProgress: (
    subjectId: RecordId,
    studentId: RecordId,
    report: Omit<LessonProgress, 'submit_date'> & { completed_date: string },
  ) => post(lessonsOf(subjectId, studentId), report),

  getGuardianAcademicReport: (month: string, studentId: RecordId) =>
    ask('/guardian/academic-report', readMonthReport, { params: { month, student_id: studentId } }),
};
