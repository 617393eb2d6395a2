import { apiPath } from '@/core/http/apiPath';
import { ask, post } from '@/core/http/ask';
import type { RecordId } from '@/core/session/types';
import {
  type AttendanceHistoryRecord,
  personnelDay,
  readClassOptions,
  readClassRoster,
  readDayClasses,
  readHistory,
  readHistoryDetail,
  readMonthlySummary,
  readOwnDays,
  readRoster,
  type StaffAttendanceSubmission,
  type TeacherAttendanceSubmission,
} from './attendanceTypes';

const ownDaysOf =
  (role: 'teacher' | 'staff') =>
  (month: number, year: number, page = 1, perPage = 30) =>
    ask(`/${role}/attendance/daily`, readOwnDays, { params: { month, year, page, per_page: perPage } });
const ownSummaryOf = (role: 'teacher' | 'staff') => (month: number, year: number) =>
  ask(`/${role}/attendance/summary`, readMonthlySummary, { params: { month, year } });
const checkFor = (role: 'teacher' | 'staff', direction: 'in' | 'out') => () =>
  post(`/${role}/attendance/check-${direction}`);

/** Attendance as teachers and office staff take it and look back on it. */
export const attendanceService = {
  getAttendanceClasses: () => ask('/teacher/classes/attendance-dropdown', readClassOptions),
  getStudentsForAttendance: (classId: RecordId, date: string, periodId?: RecordId | null) =>
    ask('/teacher/attendance/students', readRoster, {
      params: { class_id: classId, date, current_period_id: periodId || undefined },
    }),
  saveAttendance: (submission: TeacherAttendanceSubmission) => post('/teacher/attendance', submission),

  getAttendanceHistory: (filter?: string) =>
    ask('/teacher/attendance/history', readHistory, { params: { filter: filter || undefined } }),
  getAttendanceHistoryDetail: (recordId: RecordId) =>
    ask(apiPath`/teacher/attendance/history/${recordId}`, readHistoryDetail),
  getClassAttendanceHistory: (classId: RecordId, dateFilter?: string, page?: number, limit?: number) =>
    ask(apiPath`/teacher/classes/${classId}/attendance-history`, readHistory, {
      params: { date_filter: dateFilter || undefined, page: page || undefined, limit: limit || undefined },
    }),
  getClassAttendanceHistoryDetail: (classId: RecordId, recordId: RecordId) =>
    ask(apiPath`/teacher/classes/${classId}/attendance-history/${recordId}`, readHistoryDetail),

  getDailyAttendanceRecords: ownDaysOf('teacher'),
  getMonthlyAttendanceSummary: ownSummaryOf('teacher'),
  teacherSelfCheckIn: checkFor('teacher', 'in'),
  teacherSelfCheckOut: checkFor('teacher', 'out'),

  staffSelfCheckIn: checkFor('staff', 'in'),
  staffSelfCheckOut: checkFor('staff', 'out'),
  getStaffDailyAttendanceRecords: ownDaysOf('staff'),
  getStaffMonthlyAttendanceSummary: ownSummaryOf('staff'),

  getStaffTeachersAttendanceForDate: (date: string) =>
    ask('/staff/attendance/teachers', personnelDay('teachers', 'stats'), { params: { date } }),
  submitStaffTeachersAttendance: (submission: Record<string, unknown>) =>
    post('/staff/attendance/teachers', submission),
  getStaffAttendanceRoster: (date: string) =>
    ask('/staff/attendance/roster', personnelDay('staffs', 'stats'), { params: { date } }),
  getStaffStudentAttendanceClasses: (date: string) =>
    ask('/staff/attendance/student-classes', readDayClasses, { params: { date } }),
  getStaffStudentsAttendanceForClass: (classId: RecordId, date: string) =>
    ask('/staff/attendance/students', readClassRoster, { params: { class_id: classId, date } }),
  submitStaffStudentsAttendance: (submission: StaffAttendanceSubmission) =>
    post('/staff/attendance/students', submission),
};

/** The name under which a record's detail is asked for. */
export const resolveAttendanceHistoryRecordId = ({ record_id, id, date }: AttendanceHistoryRecord) =>
  record_id || id || date;
