import { getUserInitials } from '@/components/userNames';
import type { GuardianClassDetails, GuardianClassTeachers } from './classAPI';

export type ClassSubject = { name: string; teacher: string; isCore: boolean };

const isSubject = (name: string) => name !== 'N/A' && name !== 'Class Teacher';

/** Servers name subjects with their teachers or teachers with their subjects; the second list counts if it has any. */
export function toClassSubjects(details: GuardianClassDetails, teachers: GuardianClassTeachers): ClassSubject[] {
  const taught = teachers.subject_teachers.flatMap(({ name, subjects }) =>
    subjects.filter(isSubject).map((subject) => ({ name: subject, teacher: name || 'N/A', isCore: true })),
  );
  if (taught.length > 0) return taught;
  return details.subjects
    .filter(({ name }) => isSubject(name))
    .map(({ name, teacher, category }) => ({ name, teacher: teacher || 'N/A', isCore: category === 'Core' }));
}

/** "Grade 5 - Section A" is "Grade 5 - A". */
export const shortClassName = (name: string) => name.replace(/\s*-\s*Section\s+/i, ' - ');

/** A teacher without a name has none. */
export const initialsOf = (name: string) => (name.trim() ? getUserInitials(name) : '');
