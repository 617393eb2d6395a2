import { ask } from '@/core/http/ask';
import { isList } from '@/core/reading/listOf';
import { field, idOf, record, rows, textOf, type ValueOf } from '@/core/reading/readers';

const readSubject = record({
  id: idOf,
  name: textOf,
  category: textOf,
  grade_name: textOf,
  classes: rows(record({ id: idOf, name: textOf, grade: textOf })),
});
/** One of the subjects that a teacher teaches. */
export type TeacherSubject = ValueOf<typeof readSubject>;

/** Nothing when the answer holds no list. Some servers send the list itself. */
function readSubjects(sent: unknown) {
  const list = isList(sent) ? sent : field('subjects', (subjects) => subjects)(sent);
  return isList(list) ? rows(readSubject)(list) : null;
}

export const subjectService = { getSubjects: () => ask('/teacher/subjects', readSubjects) };
