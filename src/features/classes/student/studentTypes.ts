import type { RecordId } from '@/core/session/types';
import type { StudentRecord } from '../shared/studentRecord';

export type TeacherStudentProfile = StudentRecord & {
  roll_no?: RecordId;
  achiever_status?: string | null;
  badges?: { label?: string; color?: string; bg_color?: string }[];
  class?: { grade?: string; section?: string } | null;
};

export type StudentAttendance = {
  overall?: { percentage?: number; present?: number; absent?: number } | null;
  monthly_breakdown?: AttendanceMonth[];
};

export type AttendanceMonth = {
  month_short?: string;
  month?: string;
  percentage?: number;
  /** Written out by the server; else the number of `days` counts. */
  days_display?: string;
  days?: number;
};

export type StudentRemark = {
  id?: RecordId;
  type?: string;
  color?: string;
  category?: string | null;
  date?: string;
  title?: string | null;
  teacher_name?: string | null;
  subject?: string | null;
  description?: string | null;
};

export type StudentRankings = {
  current_rankings?: {
    class_rank?: number | null;
    grade_rank?: number | null;
    total_students_in_class?: number | null;
    total_students_in_grade?: number | null;
  } | null;
  exam_history?: StudentExam[];
};

export type StudentExam = {
  id?: RecordId;
  name?: string;
  total_score?: number | string;
  max_score?: number | string;
  percentage?: number | string;
  date?: string | null;
  class_rank?: number | null;
  grade_rank?: number | null;
};
