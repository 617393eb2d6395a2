import { apiPath } from '@/core/http/apiPath';
import { ask } from '@/core/http/ask';
import { numberOf, optional, record, rows, textOf, texts, type ValueOf } from '@/core/reading/readers';
import type { RecordId } from '@/core/session/types';

const readClass = record({
  grade_name: textOf,
  academic_year: textOf,
  student_count: numberOf,
  class_teacher_photo: textOf,
});
export type GuardianClass = ValueOf<typeof readClass>;

export const readClassDetails = record({
  subjects: rows(record({ name: textOf, category: textOf, teacher: textOf })),
});
export type GuardianClassDetails = ValueOf<typeof readClassDetails>;

const readClassTeacher = record({ name: textOf, role: textOf, photo_url: textOf, photo: textOf });
export type GuardianClassTeacher = ValueOf<typeof readClassTeacher>;

export const readClassTeachers = record({
  class_teacher: optional(readClassTeacher),
  subject_teachers: rows(record({ name: textOf, subjects: texts })),
});
export type GuardianClassTeachers = ValueOf<typeof readClassTeachers>;

/** The class of a guardian's child. */
export const classAPI = {
  getClassInfo: (childId: RecordId) => ask(apiPath`/guardian/students/${childId}/class`, readClass),
  getClassDetails: (childId: RecordId) => ask(apiPath`/guardian/students/${childId}/class/details`, readClassDetails),
  getClassTeachers: (childId: RecordId) =>
    ask(apiPath`/guardian/students/${childId}/class/teachers`, readClassTeachers),
  // No screen reads these yet.
  getClassStatistics: (childId: RecordId) =>
    ask(apiPath`/guardian/students/${childId}/class/statistics`, (sent) => sent),
  getClassTimetable: (childId: RecordId) => ask(apiPath`/guardian/students/${childId}/class/timetable`, (sent) => sent),
};
