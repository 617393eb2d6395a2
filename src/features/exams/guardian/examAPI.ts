import { apiPath, client } from '@/core/http/client';
import { dataOf, listOf } from '@/core/http/replies';
import type { ApiResponse, RecordId } from '@/core/session/types';
import type { ExamStatus } from '../examTypes';
import { rowsOf } from '../rowsOf';
import type { GuardianExam, GuardianExamDetail, GuardianExamSubject } from './guardianExamTypes';

/** What the server calls the state in which the results are out. */
const RESULTED = 'resulted';

type WireExam = Omit<GuardianExam, 'status'> & { status: ExamStatus | typeof RESULTED };
type WireDetail = { exam_type?: string; 'Graded By'?: string | null; subjects?: GuardianExamSubject[] };

/** The exams of a guardian's children. */
export const examAPI = {
  async getExams(studentId: RecordId, status: ExamStatus): Promise<GuardianExam[]> {
    const params = { student_id: studentId, status: status === 'results' ? RESULTED : status };
    const { data } = await client.get<ApiResponse<WireExam[]>>('/guardian/exams', { params });
    return rowsOf(await dataOf(data)).map((exam) => ({
      ...exam,
      status: exam.status === RESULTED ? 'results' : exam.status,
    }));
  },

  /** Fails when the server knows no subjects: the list then says more. */
  async getExamDetail(examId: RecordId, studentId: RecordId): Promise<GuardianExamDetail> {
    const params = { student_id: studentId };
    const { data } = await client.get<ApiResponse<WireDetail>>(apiPath`/guardian/exams/${examId}`, { params });
    const detail = await dataOf(data);
    const subjects = listOf(detail.subjects);
    if (subjects.length === 0) throw new Error('No subject data found');
    return {
      exam_type: detail.exam_type || 'Exam',
      // A name there is that of a teacher; where the server says nothing, nobody knows.
      is_auto_graded: detail['Graded By'] === null,
      subjects,
    };
  },
};
