import type { RecordId } from '@/core/session/types';

export type StudentMark = 'present' | 'absent' | 'leave';
export type ClassStatus = 'upcoming' | 'ongoing' | 'completed';
/** Whether teachers mark each lesson in the app, or the school marks once a day on the web. */
export type StudentAttendanceMode = 'STU_ATTD_PERIOD_CAMPUS' | 'STU_ATTD_1TIME';

export type AttendanceClassOption = {
  id: RecordId;
  label: string;
  students_count?: number;
  subject?: string;
  start_time?: string;
  end_time?: string;
  /** The lesson of the timetable that this option stands for. */
  current_period_id?: RecordId | null;
  period_number?: number | null;
  status?: ClassStatus;
};

export type AttendanceStudent = {
  id: RecordId;
  name?: string;
  roll_no?: string;
  /** The address of a picture, or a path on the school's server. */
  avatar?: string | null;
  status?: StudentMark | null;
};

export type StudentAttendanceMark = { student_id: RecordId; status: StudentMark; remarks?: string };

export type TeacherAttendanceSubmission = {
  class_id: RecordId;
  current_period_id?: RecordId;
  date: string;
  attendance: StudentAttendanceMark[];
};
export type StaffAttendanceSubmission = { date: string; class_id: string; attendance: StudentAttendanceMark[] };
export type AdminAttendanceSubmission = { date: string; records: StudentAttendanceMark[] };

/** One lesson, or one day, of a class that has been marked. The server writes "N/A" for a missing text. */
export type AttendanceHistoryRecord = {
  record_id?: string | null;
  id?: string | null;
  date: string;
  time?: string;
  subject?: string;
  subject_name?: string;
  subject_teacher?: { name?: string };
  grade?: string;
  grade_name?: string;
  class_name?: string;
  period?: string | number;
  percentage?: number;
  present?: number;
  absent?: number;
  leave?: number;
  total?: number;
};

export type AttendanceHistoryStudent = {
  id: string;
  name: string;
  roll_no?: string;
  avatar?: string;
  status?: string;
};

/** One day of a teacher's or a staff member's own check-in record. */
export type DailyAttendanceRecord = {
  id?: RecordId;
  date: string;
  dayName?: string;
  status?: string;
  checkInTime?: string;
  checkOutTime?: string;
};

export type MonthlyAttendanceSummary = {
  attendancePercentage?: number;
  totalPresent?: number;
  totalAbsent?: number;
  totalLeave?: number;
  totalLate?: number;
  workingDays?: number;
};

export type SelfCheckInResult = {
  date?: string;
  check_in_time?: string;
  check_out_time?: string;
  check_in_timestamp?: string;
  check_out_timestamp?: string;
};

type PersonnelRow = { id: RecordId; name?: string; department?: string | null; status?: string | null };
type PersonnelCounts = { present?: number; absent?: number | null; late?: number | null };
/** A day's teachers or staff. Each request has names of its own for the list and the counts. */
export type PersonnelDay = {
  date?: string;
  view_only?: boolean;
  teachers?: PersonnelRow[];
  staffs?: PersonnelRow[];
  staff?: PersonnelRow[];
  stats?: PersonnelCounts;
  summary?: PersonnelCounts;
};

export type StudentRow = { id: RecordId; name?: string; roll_no?: string; status?: string | null };
export type DayClass = { id: RecordId; name?: string; student_count?: number; students?: StudentRow[] };

export type GuardianPeriodRecord = {
  id?: RecordId;
  label?: string;
  period_number?: number;
  start_time?: string;
  end_time?: string;
  status?: string | null;
  note?: string;
};
export type GuardianAttendanceRecord = {
  id?: RecordId;
  date: string;
  status?: string | null;
  check_in_time?: string | null;
  check_out_time?: string | null;
  remarks?: string | null;
  periods?: GuardianPeriodRecord[];
};
export type GuardianAttendanceSummary = {
  percentage?: number;
  present?: number;
  absent?: number;
  excused?: number;
  late?: number;
  total_days?: number;
};
export type GuardianAttendanceStats = {
  current_month_percentage?: number;
  last_month_percentage?: number;
  year_to_date_percentage?: number;
  consecutive_present_days?: number;
};
