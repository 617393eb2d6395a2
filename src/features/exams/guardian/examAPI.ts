import { apiPath } from '@/core/http/apiPath';
import { ask } from '@/core/http/ask';
import { requiredRows } from '@/core/reading/readers';
import type { RecordId } from '@/core/session/types';
import type { ExamStatus } from '../examTypes';
import { readGuardianExam, readGuardianExamDetail, toWireStatus } from './guardianExamTypes';

/** The exams of a guardian's children. */
export const examAPI = {
  getExams: (studentId: RecordId, status: ExamStatus) =>
    ask('/guardian/exams', requiredRows(readGuardianExam), {
      params: { student_id: studentId, status: toWireStatus(status) },
    }),

  getExamDetail: (examId: RecordId, studentId: RecordId) =>
    ask(apiPath`/guardian/exams/${examId}`, readGuardianExamDetail, { params: { student_id: studentId } }),
};
