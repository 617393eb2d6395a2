import { ask } from '@/core/http/ask';
import type { RecordId } from '@/core/session/types';
import { readBehaviourReport, readExamReport, readGuardianHome } from '../reportCardTypes';

/** A child's reports at the end of a term. */
export const guardianReportCardService = {
  getReportCardHome: (studentId: RecordId) =>
    ask('/guardian/report-card/home', readGuardianHome, { params: { student_id: studentId } }),
  getExamReport: (termId: RecordId, studentId: RecordId) =>
    ask('/guardian/report-card/exam', readExamReport, { params: { term_id: termId, student_id: studentId } }),
  getBehaviourReport: (termId: RecordId, studentId: RecordId) =>
    ask('/guardian/report-card/behaviour', readBehaviourReport, { params: { term_id: termId, student_id: studentId } }),
};
