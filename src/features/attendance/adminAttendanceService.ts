import { apiPath, client } from '@/core/http/client';
import type { ApiResponse, RecordId } from '@/core/session/types';
import { REPEATABLE } from './attendanceService';
import type { AdminAttendanceSubmission, DayClass, PersonnelDay } from './attendanceTypes';

/** A day's attendance of everybody at the school, as administrators see it. */
export const adminAttendanceService = {
  async getStudentAttendance(date?: string): Promise<ApiResponse<{ date?: string; classes?: DayClass[] }>> {
    const { data } = await client.get('/admin/attendance/students', { params: { date: date || undefined } });
    return data;
  },
  async submitStudentAttendanceForClass(
    classId: RecordId,
    submission: AdminAttendanceSubmission,
  ): Promise<ApiResponse> {
    const path = apiPath`/admin/attendance/students/classes/${classId}`;
    const { data } = await client.post(path, submission, REPEATABLE);
    return data;
  },
  async getTeacherAttendance(date: string): Promise<ApiResponse<PersonnelDay>> {
    const { data } = await client.get('/admin/attendance/teachers', { params: { date } });
    return data;
  },
  async submitTeacherAttendance(submission: object): Promise<ApiResponse> {
    const { data } = await client.post('/admin/attendance/teachers', submission, REPEATABLE);
    return data;
  },
  async getStaffAttendance(date: string): Promise<ApiResponse<PersonnelDay>> {
    const { data } = await client.get('/admin/attendance/staff', { params: { date } });
    return data;
  },
  async submitStaffAttendance(submission: object): Promise<ApiResponse> {
    const { data } = await client.post('/admin/attendance/staff', submission, REPEATABLE);
    return data;
  },
};
