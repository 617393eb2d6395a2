import type { RecordId } from '@/core/session/types';

/** In the order of their tabs. The server decides when an exam moves on to the next. */
export const EXAM_STATUSES = ['upcoming', 'ongoing', 'completed', 'results'] as const;
export type ExamStatus = (typeof EXAM_STATUSES)[number];

/** An exam in a list, where it stands once for each of its classes, always under the same id. */
export type ExamSummary = {
  id: RecordId;
  class_id?: RecordId;
  title: string;
  class?: string;
  subject_count?: number;
  status: ExamStatus;
  start_date?: string;
  end_date?: string;
  type?: string;
  /** The signed-in teacher teaches one of its subjects. */
  is_your_subject?: boolean;
};

export type ExamSubject = {
  id: RecordId;
  name: string;
  /** The full marks. */
  marks?: number | string | null;
  /** "graded" once the marks are in. */
  grading_status?: string;
  is_your_subject?: boolean;
  pass_percentage?: number | null;
  date?: string;
  start_time?: string;
  end_time?: string;
  room?: string;
  examiner?: string | { name?: string } | null;
};

export type ExamDetail = { subjects?: ExamSubject[]; class?: { id?: RecordId } };

export type ExamSubjectResult = Pick<ExamSubject, 'id' | 'name' | 'is_your_subject' | 'marks' | 'pass_percentage'>;

/** A student whose marks can be entered, with those that the school has. */
export type GradeEntryStudent = {
  id: RecordId;
  name: string;
  current_score?: number | string | null;
  current_remark?: string | null;
  /** "admin" when an administrator gave the marks. */
  graded_by?: string | null;
  /** Only false closes the row to this teacher. */
  can_grade?: boolean;
  grading_disabled_reason?: string | null;
};

export type GradeSubmission = {
  class_id: RecordId;
  grades: { student_id: RecordId; score: number; remark: string }[];
};

export type StudentResult = {
  id: RecordId;
  rank?: number;
  name: string;
  /** The number that the school prints on its lists. */
  student_id?: string;
  score?: number | string | null;
  grade?: string;
  status?: string;
  remark?: string | null;
};

export type ExamResultsReport = {
  exam: { grade?: string; title?: string; max_marks?: number; date?: string; time?: string };
  statistics: { total_students?: number; pass_count?: number; fail_count?: number };
  students: StudentResult[];
};
