import { apiPath } from '@/core/http/apiPath';
import { ask, post } from '@/core/http/ask';
import type { RecordId } from '@/core/session/types';
import { type AdminAttendanceSubmission, personnelDay, readDayClasses } from './attendanceTypes';

/** A day's attendance of everybody at the school, as administrators see it. */
export const adminAttendanceService = {
  getStudentAttendance: (date?: string) =>
    ask('/admin/attendance/students', readDayClasses, { params: { date: date || undefined } }),
  submitStudentAttendanceForClass: (classId: RecordId, submission: AdminAttendanceSubmission) =>
    post(apiPath`/admin/attendance/students/classes/${classId}`, submission),
  getTeacherAttendance: (date: string) =>
    ask('/admin/attendance/teachers', personnelDay('teachers', 'summary'), { params: { date } }),
  submitTeacherAttendance: (submission: Record<string, unknown>) => post('/admin/attendance/teachers', submission),
  getStaffAttendance: (date: string) =>
    ask('/admin/attendance/staff', personnelDay('staff', 'summary'), { params: { date } }),
  submitStaffAttendance: (submission: Record<string, unknown>) => post('/admin/attendance/staff', submission),
};
