import { apiPath, client } from '@/core/client';
import type { ApiResponse, RecordId } from '@/core/types';
import type { AdminAttendanceSubmission, DayClass, PersonnelCounts, PersonnelRow } from './attendanceTypes';

type DayRoster = { date?: string; view_only?: boolean; summary?: PersonnelCounts };

async function getDay<Data>(path: string, date?: string): Promise<ApiResponse<Data>> {
  const { data } = await client.get(path, { params: { date: date || undefined } });
  return data;
}

async function submit(path: string, body: unknown): Promise<ApiResponse> {
  const { data } = await client.post(path, body, { isRepeatable: true });
  return data;
}

/** A day's attendance of everybody at the school, as administrators see it. */
export const adminAttendanceService = {
  getStudentAttendance: (date?: string) =>
    getDay<{ date?: string; classes?: DayClass[] }>('/admin/attendance/students', date),
  submitStudentAttendanceForClass: (classId: RecordId, submission: AdminAttendanceSubmission) =>
    submit(apiPath`/admin/attendance/students/classes/${classId}`, submission),
  getTeacherAttendance: (date: string) =>
    getDay<DayRoster & { teachers?: PersonnelRow[] }>('/admin/attendance/teachers', date),
  submitTeacherAttendance: (body: unknown) => submit('/admin/attendance/teachers', body),
  getStaffAttendance: (date: string) => getDay<DayRoster & { staff?: PersonnelRow[] }>('/admin/attendance/staff', date),
  submitStaffAttendance: (body: unknown) => submit('/admin/attendance/staff', body),
};
