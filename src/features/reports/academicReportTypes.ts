import { isList } from '@/core/reading/listOf';
import { idOf, numberOf, record, requiredRows, rows, textOf, type ValueOf } from '@/core/reading/readers';
import type { RecordId } from '@/core/session/types';

export const readReportClass = record({
  id: idOf,
  grade: textOf,
  section: textOf,
  /** The class teacher's id as a user. */
  class_teacher_id: idOf,
  class_teacher_name: textOf,
});
export type AcademicReportClass = ValueOf<typeof readReportClass>;

export const readReportSubject = record({ id: idOf, name: textOf, code: textOf, icon_color: textOf });
export type AcademicReportSubject = ValueOf<typeof readReportSubject>;

const readReportStudent = record({
  id: idOf,
  name: textOf,
  roll_no: textOf,
  gender: textOf,
  attendance_percentage: numberOf,
  /** The address of a picture, or no more than some letters. */
  avatar: textOf,
});
export type AcademicReportStudent = ValueOf<typeof readReportStudent>;
export const readStudentsOfSource = record({ students: requiredRows(readReportStudent), class_leader_id: idOf });

/** One of the disciplines for which students get a percentage. */
export const readDiscipline = record({ id: idOf, name: textOf });
export type Discipline = ValueOf<typeof readDiscipline>;

export const readDisciplineSubmission = record({
  submit_date: textOf,
  rows: rows(record({ id: idOf, name: textOf, percentage: numberOf })),
});
export type DisciplineSubmission = ValueOf<typeof readDisciplineSubmission>;

export const readSubjectLesson = record({ lesson_id: idOf, title: textOf, description: textOf, number: textOf });
export type SubjectLesson = ValueOf<typeof readSubjectLesson>;
export const readSubjectLessons = record({ lessons: requiredRows(readSubjectLesson), total_lessons: numberOf });

/** What is no id is left out. */
export const readIds = (sent: unknown): RecordId[] => {
  const ids = Object.values(isList(sent) ? sent : []).map(idOf);
  return ids.filter((id) => id !== '');
};
export const readLessonProgress = record({
  submit_date: textOf,
  total_lessons: numberOf,
  /** Ids of lessons for all its name; older reports hold their numbers. */
  completed_lesson_numbers: readIds,
  comment: textOf,
});
export type LessonProgress = ValueOf<typeof readLessonProgress>;

const readClassReport = record({
  id: idOf,
  accent_color: textOf,
  /** A note has a text, a discipline the other two. */
  lines: rows(record({ type: textOf, text: textOf, item_key: textOf, percentage: numberOf })),
  student_discipline: record({ submissions: rows(readDisciplineSubmission) }),
});
export type GuardianClassReport = ValueOf<typeof readClassReport>;

const readSubjectReport = record({
  id: idOf,
  icon_color: textOf,
  subject_name: textOf,
  total_lessons: numberOf,
  completed_lessons: numberOf,
  lessons_completed_text: textOf,
  /** The older name of the same text. */
  lessons_completed: textOf,
  teacher_comment: textOf,
});
export type GuardianSubjectReport = ValueOf<typeof readSubjectReport>;

export const readMonthReport = record({
  report_date: textOf,
  my_class: rows(readClassReport),
  my_subject: rows(readSubjectReport),
});
export type GuardianMonthReport = ValueOf<typeof readMonthReport>;
