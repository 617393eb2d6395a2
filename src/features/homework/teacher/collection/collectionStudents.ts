import { ask } from '@/core/http/ask';
import { apiPath } from '@/core/http/client';
import { field, idOf, record, requiredRows, textOf, type ValueOf } from '@/core/http/readers';
import type { RecordId } from '@/core/session/types';

const readStudent = record({
  id: idOf,
  name: textOf,
  roll_no: textOf,
  /** The address of a picture, or no more than the student's initials. */
  avatar: textOf,
});
export type CollectionStudent = ValueOf<typeof readStudent>;

/** A class without its list is no empty one, whose results could be published at once. */
export const getStudents = (classId: RecordId) =>
  ask(apiPath`/teacher/classes/${classId}/students`, field('students', requiredRows(readStudent)), {
    none: [],
    isNoneAt404: true,
  });
