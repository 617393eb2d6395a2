import { isList } from '@/core/reading/listOf';
import {
  field,
  flagOf,
  idOf,
  numberOf,
  record,
  requiredRows,
  rows,
  textOf,
  type ValueOf,
} from '@/core/reading/readers';
import type { RecordId } from '@/core/session/types';
import { schoolDay } from '@/dates/moments';

export type StudentMark = 'present' | 'absent' | 'leave';
/** Whether teachers mark each lesson in the app, or the school marks once a day on the web. */
export type StudentAttendanceMode = 'STU_ATTD_PERIOD_CAMPUS' | 'STU_ATTD_1TIME';

const readClassOption = record({
  id: idOf,
  label: textOf,
  students_count: numberOf,
  subject: textOf,
  start_time: textOf,
  end_time: textOf,
  /** The lesson of the timetable that this option stands for. */
  current_period_id: idOf,
  period_number: numberOf,
  /** "upcoming", "ongoing" or "completed", in whatever letters. */
  status: (sent) => textOf(sent).toLowerCase(),
});
export type AttendanceClassOption = ValueOf<typeof readClassOption>;
export const readClassOptions = record({ status: textOf, classes: requiredRows(readClassOption) });

const readRosterStudent = record({
  id: idOf,
  name: textOf,
  roll_no: textOf,
  /** The address of a picture, or a path on the school's server. */
  avatar: textOf,
  status: textOf,
});
export type AttendanceStudent = ValueOf<typeof readRosterStudent>;
export const readRoster = record({ attendance_exists: flagOf, students: requiredRows(readRosterStudent) });
export type AttendanceRoster = ValueOf<typeof readRoster>;

export type StudentAttendanceMark = { student_id: RecordId; status: StudentMark; remarks?: string };

export type TeacherAttendanceSubmission = {
  class_id: RecordId;
  current_period_id?: RecordId;
  date: string;
  attendance: StudentAttendanceMark[];
};
export type StaffAttendanceSubmission = { date: string; class_id: string; attendance: StudentAttendanceMark[] };
export type AdminAttendanceSubmission = { date: string; records: StudentAttendanceMark[] };

const dayOf = (sent: unknown) => schoolDay(textOf(sent));

/** The server writes "N/A" where it has no text. */
const givenTextOf = (sent: unknown) => textOf(sent).replace(/^N\/A$/, '');

/** For a time that does not exist yet, such as that of a check-out, servers write "N/A", "--:--" or "00:00:00". */
const timeOf = (sent: unknown) => textOf(sent).replace(/^(\d{4}-\d\d-\d\d[T ]?)?[^1-9Z]*$/, '');

/** One lesson, or one day, of a class that has been marked. */
export const readHistoryRecord = record({
  record_id: textOf,
  id: textOf,
  date: dayOf,
  time: givenTextOf,
  subject: givenTextOf,
  subject_name: givenTextOf,
  subject_teacher: givenTextOf,
  grade: givenTextOf,
  grade_name: givenTextOf,
  class_name: givenTextOf,
  period: givenTextOf,
  percentage: numberOf,
  present: numberOf,
  absent: numberOf,
  leave: numberOf,
});
export type AttendanceHistoryRecord = ValueOf<typeof readHistoryRecord>;
export const readHistory = record({ records: requiredRows(readHistoryRecord), class_info: textOf });

const readHistoryStudent = record({ id: textOf, name: textOf, roll_no: textOf, avatar: textOf, status: textOf });
export type AttendanceHistoryStudent = ValueOf<typeof readHistoryStudent>;

export const readHistoryDetail = record({
  /** Missing where the server keeps no list of them. */
  students: (list) => (isList(list) ? rows(readHistoryStudent)(list) : undefined),
  record: readHistoryRecord,
  records: rows(readHistoryRecord),
});
export type AttendanceHistoryDetail = ValueOf<typeof readHistoryDetail>;

/** One day of a teacher's or a staff member's own check-in record. Servers have two names for each time. */
const readOwnDay = record({
  id: idOf,
  date: dayOf,
  dayName: textOf,
  status: textOf,
  checkInTime: timeOf,
  checkOutTime: timeOf,
  check_in_time: timeOf,
  check_out_time: timeOf,
});
export type DailyAttendanceRecord = ValueOf<typeof readOwnDay>;
export const readOwnDays = field('records', requiredRows(readOwnDay));

export const readMonthlySummary = record({
  attendancePercentage: numberOf,
  totalPresent: numberOf,
  totalAbsent: numberOf,
  totalLeave: numberOf,
  totalLate: numberOf,
  workingDays: numberOf,
});
export type MonthlyAttendanceSummary = ValueOf<typeof readMonthlySummary>;

/** What the server says after a check-in or a check-out. */
export const readSelfCheckIn = record({
  date: dayOf,
  check_in_time: timeOf,
  check_out_time: timeOf,
  check_in_timestamp: timeOf,
  check_out_timestamp: timeOf,
});
export type SelfCheckInResult = ValueOf<typeof readSelfCheckIn>;

const readPerson = record({ id: idOf, name: textOf, department: textOf, status: textOf });
const readPersonnelCounts = record({ present: numberOf, absent: numberOf, late: numberOf });
const readDayFacts = record({ date: dayOf, view_only: flagOf });
/** A day's teachers or staff. Each request has names of its own for the list and the counts. */
export const personnelDay =
  (listName: 'teachers' | 'staffs' | 'staff', countsName: 'stats' | 'summary') => (sent: unknown) => ({
    ...readDayFacts(sent),
    people: field(listName, requiredRows(readPerson))(sent),
    counts: field(countsName, readPersonnelCounts)(sent),
  });
export type PersonnelDay = ValueOf<ReturnType<typeof personnelDay>>;

const readStudentRow = record({ id: idOf, name: textOf, roll_no: textOf, status: textOf });
export type StudentRow = ValueOf<typeof readStudentRow>;
export const readClassRoster = record({ date: dayOf, students: requiredRows(readStudentRow) });

const readDayClass = record({ id: idOf, name: textOf, student_count: numberOf, students: rows(readStudentRow) });
export type DayClass = ValueOf<typeof readDayClass>;
export const readDayClasses = record({ date: dayOf, classes: requiredRows(readDayClass) });

const readPeriod = record({
  id: idOf,
  label: textOf,
  period_number: numberOf,
  start_time: textOf,
  end_time: textOf,
  /** Empty while the lesson is still to be marked. */
  status: textOf,
});
/** One day of a child. */
export const readChildDay = record({
  id: idOf,
  date: dayOf,
  status: textOf,
  check_in_time: timeOf,
  check_out_time: timeOf,
  remarks: textOf,
  periods: rows(readPeriod),
});
export type GuardianAttendanceRecord = ValueOf<typeof readChildDay>;

export const readChildSummary = record({
  percentage: numberOf,
  present: numberOf,
  absent: numberOf,
  excused: numberOf,
  late: numberOf,
  total_days: numberOf,
});
export type GuardianAttendanceSummary = ValueOf<typeof readChildSummary>;

export const readChildStats = record({
  current_month_percentage: numberOf,
  last_month_percentage: numberOf,
  year_to_date_percentage: numberOf,
  consecutive_present_days: numberOf,
});
export type GuardianAttendanceStats = ValueOf<typeof readChildStats>;
