import { apiPath } from '@/core/http/apiPath';
import { ask, post } from '@/core/http/ask';
import { field, requiredRows } from '@/core/reading/readers';
import type { RecordId } from '@/core/session/types';
import {
  type GradeSubmission,
  readExamDetail,
  readExamSummary,
  readGradeEntryStudent,
  readResultsReport,
  readSubjectResult,
} from './examTypes';

const createExamReads = (portal: 'teacher' | 'admin') => ({
  getExams: () => ask(`/${portal}/exams`, field('exams', requiredRows(readExamSummary))),

  /** `classId` may be empty, and is sent all the same. */
  getExamDetail: (examId: RecordId, classId: RecordId) =>
    ask(apiPath`/${portal}/exams/${examId}`, readExamDetail, { params: { class_id: classId } }),

  getExamResults: (examId: RecordId, classId: RecordId) =>
    ask(apiPath`/${portal}/exams/${examId}/results`, field('subjects', requiredRows(readSubjectResult)), {
      params: { class_id: classId },
    }),
});

/** The marks of one class in one subject of an exam. */
type GradeSheet = {
  examId: RecordId;
  classId: RecordId;
  /** Only where the teacher has several in the exam: the school then has to be told which one is meant. */
  subjectId?: RecordId;
};

/** The exams as the signed-in teacher has them. */
export const examService = {
  ...createExamReads('teacher'),

  getExamStudents: ({ examId, classId, subjectId }: GradeSheet) =>
    ask(apiPath`/teacher/exams/${examId}/students`, field('students', requiredRows(readGradeEntryStudent)), {
      params: { class_id: classId, subject_id: subjectId },
    }),

  submitGrades: ({ examId, subjectId }: GradeSheet, submission: GradeSubmission) =>
    post(apiPath`/teacher/exams/${examId}/grades`, submission, { params: { subject_id: subjectId } }),

  completeExam: (examId: RecordId) =>
    post(apiPath`/teacher/exams/${examId}/complete`, undefined, { isRepeatable: true }),

  getDetailedResults: ({ examId, classId, subjectId }: Pick<GradeSheet, 'examId'> & Partial<GradeSheet>) =>
    ask(apiPath`/teacher/exams/${examId}/results/detailed`, readResultsReport, {
      params: { class_id: classId, subject_id: subjectId },
      none: null,
    }),
};

/** The exams of the whole school, to look at. */
export const adminExamService = createExamReads('admin');
