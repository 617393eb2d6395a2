import { apiPath } from '@/core/http/apiPath';
import { ask } from '@/core/http/ask';
import { requiredRows } from '@/core/reading/readers';
import type { RecordId } from '@/core/session/types';
import { readChildDay, readChildStats, readChildSummary } from '../attendanceTypes';

const pathOf = (studentId: RecordId) => apiPath`/guardian/students/${studentId}/attendance`;

/** One child's attendance, as the guardian sees it. */
export const attendanceAPI = {
  getAttendance: (studentId: RecordId, month?: number, year?: number) =>
    ask(pathOf(studentId), requiredRows(readChildDay), {
      params: { month: month?.toString(), year: year?.toString() },
    }),
  getAttendanceSummary: (studentId: RecordId) => ask(`${pathOf(studentId)}/summary`, readChildSummary),
  getAttendanceStats: (studentId: RecordId) => ask(`${pathOf(studentId)}/stats`, readChildStats),
};
