import { client } from '@/core/http/client';
import type { ApiResponse, RecordId } from '@/core/session/types';
import type { GuardianReportCardHome, TermBehaviourReport, TermExamReport } from '../reportCardTypes';

const get = async <Data>(path: string, params: object): Promise<ApiResponse<Data>> =>
  (await client.get(`/guardian/report-card/${path}`, { params })).data;

/** A child's reports at the end of a term. */
export const guardianReportCardService = {
  getReportCardHome: (studentId: RecordId) => get<GuardianReportCardHome>('home', { student_id: studentId }),
  getExamReport: (termId: RecordId, studentId: RecordId) =>
    get<TermExamReport>('exam', { term_id: termId, student_id: studentId }),
  getBehaviourReport: (termId: RecordId, studentId: RecordId) =>
    get<TermBehaviourReport>('behaviour', { term_id: termId, student_id: studentId }),
};
