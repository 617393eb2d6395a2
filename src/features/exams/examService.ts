import { apiPath, client } from '@/core/http/client';
import type { ApiResponse, RecordId } from '@/core/session/types';
import type {
  ExamDetail,
  ExamResultsReport,
  ExamSubjectResult,
  ExamSummary,
  GradeEntryStudent,
  GradeSubmission,
} from './examTypes';

type Reply<Data> = Promise<ApiResponse<Data>>;

const get = async (path: string, params?: object) => (await client.get(path, { params })).data;

/** The exams as the signed-in teacher has them. */
export const examService = {
  getExams: (): Reply<{ exams?: ExamSummary[] }> => get('/teacher/exams'),

  /** `classId` may be empty, and is sent all the same. */
  getExamDetail: (examId: RecordId, classId: RecordId): Reply<ExamDetail> =>
    get(apiPath`/teacher/exams/${examId}`, { class_id: classId }),

  getExamStudents: (examId: RecordId, classId: RecordId): Reply<{ students?: GradeEntryStudent[] }> =>
    get(apiPath`/teacher/exams/${examId}/students`, { class_id: classId }),

  async submitGrades(examId: RecordId, submission: GradeSubmission): Reply<unknown> {
    const { data } = await client.post(apiPath`/teacher/exams/${examId}/grades`, submission, { isRepeatable: true });
    return data;
  },

  async completeExam(examId: RecordId): Reply<unknown> {
    const { data } = await client.post(apiPath`/teacher/exams/${examId}/complete`, undefined, { isRepeatable: true });
    return data;
  },

  getExamResults: (examId: RecordId): Reply<{ subjects?: ExamSubjectResult[] }> =>
    get(apiPath`/teacher/exams/${examId}/results`),

  getDetailedResults: (examId: RecordId): Reply<Partial<ExamResultsReport>> =>
    get(apiPath`/teacher/exams/${examId}/results/detailed`),
};

/** The exams of the whole school, to look at. */
export const adminExamService = {
  getExams: (): Reply<{ exams?: ExamSummary[] }> => get('/admin/exams'),

  getExamDetail: (examId: RecordId, classId: RecordId): Reply<ExamDetail> =>
    get(apiPath`/admin/exams/${examId}`, { class_id: classId }),

  getExamResults: (examId: RecordId): Reply<{ subjects?: ExamSubjectResult[] }> =>
    get(apiPath`/admin/exams/${examId}/results`),
};
