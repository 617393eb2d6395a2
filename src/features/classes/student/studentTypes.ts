import { field, numberOf, optional, record, requiredRows, rows, textOf, type ValueOf } from '@/core/reading/readers';
import { hexColorOf } from '../shared/classColors';
import { STUDENT_FIELDS } from '../shared/studentRecord';

export const readStudentProfile = record({
  ...STUDENT_FIELDS,
  roll_no: textOf,
  achiever_status: textOf,
  badges: rows(record({ label: textOf, color: hexColorOf, bg_color: textOf })),
  class: optional(record({ grade: textOf, section: textOf })),
});
export type TeacherStudentProfile = ValueOf<typeof readStudentProfile>;

const readAttendanceMonth = record({
  month_short: textOf,
  month: textOf,
  percentage: numberOf,
  /** Written out by the server; else the number of `days` counts. */
  days_display: textOf,
  days: numberOf,
});
export type AttendanceMonth = ValueOf<typeof readAttendanceMonth>;

export const readStudentAttendance = record({
  overall: optional(record({ percentage: numberOf, present: numberOf, absent: numberOf })),
  monthly_breakdown: rows(readAttendanceMonth),
});

const readStudentRemark = record({
  type: textOf,
  color: hexColorOf,
  category: textOf,
  date: textOf,
  title: textOf,
  teacher_name: textOf,
  subject: textOf,
  description: textOf,
});
export type StudentRemark = ValueOf<typeof readStudentRemark>;
export const readStudentRemarks = field('remarks', requiredRows(readStudentRemark));

const readStudentExam = record({
  name: textOf,
  total_score: textOf,
  max_score: textOf,
  percentage: textOf,
  date: textOf,
  class_rank: textOf,
  grade_rank: textOf,
});
export type StudentExam = ValueOf<typeof readStudentExam>;

export const readStudentRankings = record({
  current_rankings: optional(
    record({
      class_rank: textOf,
      grade_rank: textOf,
      total_students_in_class: numberOf,
      total_students_in_grade: numberOf,
    }),
  ),
  exam_history: rows(readStudentExam),
});
