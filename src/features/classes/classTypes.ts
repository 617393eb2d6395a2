import type { RecordId } from '@/core/session/types';

/** One of the school's classes. */
export type ClassSummary = {
  id: RecordId;
  grade?: string;
  section?: string;
  room?: string;
  student_count?: number;
  class_teacher?: string | null;
  /** The class teacher's id as a user. */
  class_teacher_id?: RecordId | null;
  academic_year?: string;
  grade_color?: string | null;
  /** Only administrators get it. */
  grade_bg_color?: string | null;
};

export type ClassList = { classes?: ClassSummary[]; total_classes?: number; total_students?: number };

/** One entry of a class's roster. */
export type ClassStudent = {
  id: RecordId;
  name?: string;
  roll_no?: RecordId;
  gender?: string;
  attendance_percentage?: number;
  /** The address of a picture, or no more than the student's initials. */
  avatar?: string | null;
  /** Only administrators get it. */
  is_class_leader?: boolean;
};

export type ClassRoster = { students?: ClassStudent[]; class_leader_id?: RecordId | null };

export type ClassTeacher = {
  id?: RecordId;
  name?: string;
  /** Several are separated by commas. */
  subject?: string | null;
  avatar?: string | null;
  periods_per_week?: number;
  icon_bg?: string;
  icon_color?: string;
};

export type ClassExam = { id: RecordId; name?: string; type?: string };

export type ClassRanking = {
  id?: RecordId;
  name?: string;
  roll_no?: RecordId;
  score?: number;
  total_score?: number;
  percentage?: number;
  rank?: number;
};

export type ClassRankings = { exam?: ClassExam | null; rankings?: ClassRanking[] };

/** A class as the routes take it. Notifications bring it too, often with less. */
export type ClassCard = {
  id?: RecordId;
  grade?: string;
  section?: string;
  room?: string;
  studentCount?: number;
  classTeacher?: string | null;
  academicYear?: string;
  gradeColor?: string;
  gradeBgColor?: string;
};

/** A student as the routes take one. */
export type StudentCard = {
  id?: RecordId;
  name?: string;
  rollNo?: RecordId;
  avatar?: string;
  avatarUrl?: string | null;
};
