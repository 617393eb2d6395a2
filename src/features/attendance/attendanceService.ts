import { apiPath, client } from '@/core/client';
import type { ApiResponse, RecordId } from '@/core/types';
import type {
  AttendanceClassOption,
  AttendanceHistoryRecord,
  AttendanceHistoryStudent,
  AttendanceStudent,
  DailyAttendanceRecord,
  DayClass,
  MonthlyAttendanceSummary,
  PersonnelCounts,
  PersonnelRow,
  SelfCheckInResult,
  StaffAttendanceSubmission,
  StudentRow,
  TeacherAttendanceSubmission,
} from './attendanceTypes';

type Reply<Data> = Promise<ApiResponse<Data>>;

async function get<Data>(path: string, params?: Record<string, unknown>): Reply<Data> {
  const { data } = await client.get(path, { params });
  return data;
}

/** Marks are stored by student and lesson, and a check-in by day: sending them again changes nothing. */
async function post<Data>(path: string, body?: unknown): Reply<Data> {
  const { data } = await client.post(path, body, { isRepeatable: true });
  return data;
}

type Records<Item> = { records?: Item[] };
type DailyRecords = Records<DailyAttendanceRecord>;

/** Attendance as teachers and office staff take it and look back on it. */
export const attendanceService = {
  getAttendanceClasses: () =>
    get<{ status?: string; classes?: AttendanceClassOption[] }>('/teacher/classes/attendance-dropdown'),
  getStudentsForAttendance: (classId: RecordId, date: string, periodId?: RecordId | null) =>
    get<{ attendance_exists?: boolean; students?: AttendanceStudent[] }>('/teacher/attendance/students', {
      class_id: classId,
      date,
      current_period_id: periodId || undefined,
    }),
  saveAttendance: (submission: TeacherAttendanceSubmission) => post('/teacher/attendance', submission),

  getAttendanceHistory: (filter?: string) =>
    get<Records<AttendanceHistoryRecord>>('/teacher/attendance/history', { filter: filter || undefined }),
  getAttendanceHistoryDetail: (recordId: RecordId) =>
    get<{ students?: AttendanceHistoryStudent[] }>(apiPath`/teacher/attendance/history/${recordId}`),
  getClassAttendanceHistory: (classId: RecordId, dateFilter?: string, page?: number, limit?: number) =>
    get<Records<AttendanceHistoryRecord> & { class_info?: { name?: string } }>(
      apiPath`/teacher/classes/${classId}/attendance-history`,
      { date_filter: dateFilter || undefined, page: page || undefined, limit: limit || undefined },
    ),
  getClassAttendanceHistoryDetail: (classId: RecordId, recordId: RecordId) =>
    get<Records<AttendanceHistoryRecord> & { record?: AttendanceHistoryRecord; students?: AttendanceHistoryStudent[] }>(
      apiPath`/teacher/classes/${classId}/attendance-history/${recordId}`,
    ),

  getDailyAttendanceRecords: (month: number, year: number, page = 1, perPage = 30) =>
    get<DailyRecords>('/teacher/attendance/daily', { month, year, page, per_page: perPage }),
  getMonthlyAttendanceSummary: (month: number, year: number) =>
    get<MonthlyAttendanceSummary>('/teacher/attendance/summary', { month, year }),
  teacherSelfCheckIn: () => post<SelfCheckInResult>('/teacher/attendance/check-in'),
  teacherSelfCheckOut: () => post<SelfCheckInResult>('/teacher/attendance/check-out'),

  staffSelfCheckIn: () => post<SelfCheckInResult>('/staff/attendance/check-in'),
  staffSelfCheckOut: () => post<SelfCheckInResult>('/staff/attendance/check-out'),
  getStaffDailyAttendanceRecords: (month: number, year: number, page = 1, perPage = 30) =>
    get<DailyRecords>('/staff/attendance/daily', { month, year, page, per_page: perPage }),
  getStaffMonthlyAttendanceSummary: (month: number, year: number) =>
    get<MonthlyAttendanceSummary>('/staff/attendance/summary', { month, year }),

  getStaffTeachersAttendanceForDate: (date: string) =>
    get<{ date?: string; view_only?: boolean; teachers?: PersonnelRow[]; stats?: PersonnelCounts }>(
      '/staff/attendance/teachers',
      { date },
    ),
  submitStaffTeachersAttendance: (body: unknown) => post('/staff/attendance/teachers', body),
  getStaffAttendanceRoster: (date: string) =>
    get<{ date?: string; view_only?: boolean; staffs?: PersonnelRow[]; stats?: PersonnelCounts }>(
      '/staff/attendance/roster',
      { date },
    ),
  getStaffStudentAttendanceClasses: (date: string) =>
    get<{ date?: string; classes?: DayClass[] }>('/staff/attendance/student-classes', { date }),
  getStaffStudentsAttendanceForClass: (classId: RecordId, date: string) =>
    get<{ date?: string; students?: StudentRow[] }>('/staff/attendance/students', { class_id: classId, date }),
  submitStaffStudentsAttendance: (submission: StaffAttendanceSubmission) =>
    post('/staff/attendance/students', submission),
};

/** The name under which a record's detail is asked for. */
export const resolveAttendanceHistoryRecordId = ({ record_id, id, date }: Partial<AttendanceHistoryRecord>) =>
  String(record_id ?? id ?? date ?? '').trim();
