import type { RecordId } from '@/core/session/types';

export type AcademicReportClass = {
  id: RecordId;
  grade?: string;
  section?: string;
  /** The class teacher's id as a user. */
  class_teacher_id?: RecordId | null;
  class_teacher_name?: string | null;
};

export type AcademicReportSubject = { id: RecordId; name?: string; code?: string; icon_color?: string };

export type AcademicReportStudent = {
  id: RecordId;
  name?: string;
  roll_no?: RecordId;
  gender?: string;
  attendance_percentage?: number | null;
  /** The address of a picture, or no more than some letters. */
  avatar?: string | null;
};

export type StudentsOfSource = { students?: AcademicReportStudent[]; class_leader_id?: RecordId | null };

/** One of the disciplines for which students get a percentage. */
export type Discipline = { id: RecordId; name: string };
export type DisciplineRow = Discipline & { percentage?: number | string | null };
export type DisciplineSubmission = { submit_date: string; rows: DisciplineRow[] };

export type SubjectLesson = { lesson_id: RecordId; title?: string; description?: string; number?: number };
export type SubjectLessons = { lessons?: SubjectLesson[]; total_lessons?: number };

export type LessonProgress = {
  submit_date: string;
  total_lessons: number;
  /** Ids of lessons for all its name; older reports hold their numbers. */
  completed_lesson_numbers?: RecordId[] | null;
  comment?: string | null;
};
/** Some servers answer with a month's only report in place of a list. */
export type LessonProgressHistory = Partial<LessonProgress> & {
  submissions?: LessonProgress[];
  completed_date?: string;
  month?: string;
};

type GuardianReportLine = {
  type?: string;
  /** Of a note. */
  text?: string;
  /** Of a discipline. */
  item_key?: string;
  percentage?: number | string | null;
};
export type GuardianClassReport = {
  id: RecordId;
  accent_color?: string;
  lines?: GuardianReportLine[];
  student_discipline?: { submissions?: DisciplineSubmission[] } | null;
};
export type GuardianSubjectReport = {
  id: RecordId;
  icon_color?: string;
  subject_name?: string;
  total_lessons?: number | null;
  completed_lessons?: number | null;
  lessons_completed_text?: string | null;
  /** The older name of the same text. */
  lessons_completed?: string | null;
  teacher_comment?: string | null;
};
export type GuardianMonthReport = {
  report_date?: string | null;
  my_class?: GuardianClassReport[];
  my_subject?: GuardianSubjectReport[];
};
