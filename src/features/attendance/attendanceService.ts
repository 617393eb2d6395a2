import { apiPath, client } from '@/core/http/client';
import type { ApiResponse, RecordId } from '@/core/session/types';
import type {
  AttendanceClassOption,
  AttendanceHistoryRecord,
  AttendanceHistoryStudent,
  AttendanceStudent,
  DailyAttendanceRecord,
  DayClass,
  MonthlyAttendanceSummary,
  PersonnelDay,
  SelfCheckInResult,
  StaffAttendanceSubmission,
  StudentRow,
  TeacherAttendanceSubmission,
} from './attendanceTypes';

type Classes = { status?: string; classes?: AttendanceClassOption[] };
type Roster = { attendance_exists?: boolean; students?: AttendanceStudent[] };
type History = { records?: AttendanceHistoryRecord[] };
type HistoryDetail = { students?: AttendanceHistoryStudent[] };
type OwnDays = { records?: DailyAttendanceRecord[] };

/** Marks are stored by student and lesson, and a check-in by day: sending them again changes nothing. */
export const REPEATABLE = { isRepeatable: true };

/** Attendance as teachers and office staff take it and look back on it. */
export const attendanceService = {
  async getAttendanceClasses(): Promise<ApiResponse<Classes>> {
    const { data } = await client.get('/teacher/classes/attendance-dropdown');
    return data;
  },
  async getStudentsForAttendance(
    classId: RecordId,
    date: string,
    periodId?: RecordId | null,
  ): Promise<ApiResponse<Roster>> {
    const params = { class_id: classId, date, current_period_id: periodId || undefined };
    const { data } = await client.get('/teacher/attendance/students', { params });
    return data;
  },
  async saveAttendance(submission: TeacherAttendanceSubmission): Promise<ApiResponse> {
    const { data } = await client.post('/teacher/attendance', submission, REPEATABLE);
    return data;
  },

  async getAttendanceHistory(filter?: string): Promise<ApiResponse<History>> {
    const { data } = await client.get('/teacher/attendance/history', { params: { filter: filter || undefined } });
    return data;
  },
  async getAttendanceHistoryDetail(recordId: RecordId): Promise<ApiResponse<HistoryDetail>> {
    const { data } = await client.get(apiPath`/teacher/attendance/history/${recordId}`);
    return data;
  },
  async getClassAttendanceHistory(
    classId: RecordId,
    dateFilter?: string,
    page?: number,
    limit?: number,
  ): Promise<ApiResponse<History & { class_info?: { name?: string } }>> {
    const params = { date_filter: dateFilter || undefined, page: page || undefined, limit: limit || undefined };
    const { data } = await client.get(apiPath`/teacher/classes/${classId}/attendance-history`, { params });
    return data;
  },
  async getClassAttendanceHistoryDetail(
    classId: RecordId,
    recordId: RecordId,
  ): Promise<ApiResponse<History & HistoryDetail & { record?: AttendanceHistoryRecord }>> {
    const { data } = await client.get(apiPath`/teacher/classes/${classId}/attendance-history/${recordId}`);
    return data;
  },

  async getDailyAttendanceRecords(month: number, year: number, page = 1, perPage = 30): Promise<ApiResponse<OwnDays>> {
    const params = { month, year, page, per_page: perPage };
    const { data } = await client.get('/teacher/attendance/daily', { params });
    return data;
  },
  async getMonthlyAttendanceSummary(month: number, year: number): Promise<ApiResponse<MonthlyAttendanceSummary>> {
    const { data } = await client.get('/teacher/attendance/summary', { params: { month, year } });
    return data;
  },
  async teacherSelfCheckIn(): Promise<ApiResponse<SelfCheckInResult>> {
    const { data } = await client.post('/teacher/attendance/check-in', undefined, REPEATABLE);
    return data;
  },
  async teacherSelfCheckOut(): Promise<ApiResponse<SelfCheckInResult>> {
    const { data } = await client.post('/teacher/attendance/check-out', undefined, REPEATABLE);
    return data;
  },

  async staffSelfCheckIn(): Promise<ApiResponse<SelfCheckInResult>> {
    const { data } = await client.post('/staff/attendance/check-in', undefined, REPEATABLE);
    return data;
  },
  async staffSelfCheckOut(): Promise<ApiResponse<SelfCheckInResult>> {
    const { data } = await client.post('/staff/attendance/check-out', undefined, REPEATABLE);
    return data;
  },
  async getStaffDailyAttendanceRecords(
    month: number,
    year: number,
    page = 1,
    perPage = 30,
  ): Promise<ApiResponse<OwnDays>> {
    const params = { month, year, page, per_page: perPage };
    const { data } = await client.get('/staff/attendance/daily', { params });
    return data;
  },
  async getStaffMonthlyAttendanceSummary(month: number, year: number): Promise<ApiResponse<MonthlyAttendanceSummary>> {
    const { data } = await client.get('/staff/attendance/summary', { params: { month, year } });
    return data;
  },

  async getStaffTeachersAttendanceForDate(date: string): Promise<ApiResponse<PersonnelDay>> {
    const { data } = await client.get('/staff/attendance/teachers', { params: { date } });
    return data;
  },
  async submitStaffTeachersAttendance(submission: object): Promise<ApiResponse> {
    const { data } = await client.post('/staff/attendance/teachers', submission, REPEATABLE);
    return data;
  },
  async getStaffAttendanceRoster(date: string): Promise<ApiResponse<PersonnelDay>> {
    const { data } = await client.get('/staff/attendance/roster', { params: { date } });
    return data;
  },
  async getStaffStudentAttendanceClasses(date: string): Promise<ApiResponse<{ date?: string; classes?: DayClass[] }>> {
    const { data } = await client.get('/staff/attendance/student-classes', { params: { date } });
    return data;
  },
  async getStaffStudentsAttendanceForClass(
    classId: RecordId,
    date: string,
  ): Promise<ApiResponse<{ date?: string; students?: StudentRow[] }>> {
    const { data } = await client.get('/staff/attendance/students', { params: { class_id: classId, date } });
    return data;
  },
  async submitStaffStudentsAttendance(submission: StaffAttendanceSubmission): Promise<ApiResponse> {
    const { data } = await client.post('/staff/attendance/students', submission, REPEATABLE);
    return data;
  },
};

/** The name under which a record's detail is asked for. */
export const resolveAttendanceHistoryRecordId = ({ record_id, id, date }: Partial<AttendanceHistoryRecord>) =>
  String(record_id ?? id ?? date ?? '').trim();
