import { apiPath, client } from '@/core/http/client';
import type { ApiResponse, RecordId } from '@/core/session/types';
import type { GuardianAttendanceRecord, GuardianAttendanceStats, GuardianAttendanceSummary } from '../attendanceTypes';

/** One child's attendance, as the guardian sees it. */
export const attendanceAPI = {
  async getAttendance(
    studentId: RecordId,
    month?: number,
    year?: number,
  ): Promise<ApiResponse<GuardianAttendanceRecord[]>> {
    const params = { month: month?.toString(), year: year?.toString() };
    const { data } = await client.get(apiPath`/guardian/students/${studentId}/attendance`, { params });
    return data;
  },
  async getAttendanceSummary(studentId: RecordId): Promise<ApiResponse<GuardianAttendanceSummary>> {
    const { data } = await client.get(apiPath`/guardian/students/${studentId}/attendance/summary`);
    return data;
  },
  async getAttendanceStats(studentId: RecordId): Promise<ApiResponse<GuardianAttendanceStats>> {
    const { data } = await client.get(apiPath`/guardian/students/${studentId}/attendance/stats`);
    return data;
  },
};
