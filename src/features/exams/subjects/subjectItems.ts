import type { TeacherSubject } from './subjectService';

/** A subject as it is taught in one class. */
export type SubjectItem = { id: string; subjectName: string; classLine: string; isElective: boolean };

export const toSubjectItems = (subjects: TeacherSubject[]): SubjectItem[] =>
  subjects.flatMap(({ id, name, category, grade_name: gradeName, classes }) => {
    const item = { id: String(id), subjectName: name, classLine: gradeName, isElective: category === 'Elective' };
    if (classes.length === 0) return item;
    return classes.map((schoolClass) => ({
      ...item,
      id: `${id}-${schoolClass.id}`,
      classLine: gradeName || [schoolClass.grade, schoolClass.name].filter(Boolean).join(' '),
    }));
  });
