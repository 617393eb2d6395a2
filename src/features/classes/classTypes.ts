import type { RecordId } from '@/core/session/types';

/** One of the classes that a teacher has to do with. */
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
  grade_color?: string;
};

/** One entry of a class's roster. */
export type ClassStudent = {
  id: RecordId;
  name?: string;
  roll_no?: RecordId;
  /** The address of a picture, or no more than the student's initials. */
  avatar?: string | null;
};
