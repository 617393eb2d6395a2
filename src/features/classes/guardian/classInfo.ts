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

const SUBJECT_COLORS: Record<string, string | undefined> = {
  Mathematics: '#2196F3',
  English: '#9C27B0',
  Myanmar: '#FF5722',
  Physics: '#FF9800',
  History: '#795548',
  Chemistry: '#00ACC1',
  Biology: '#4CAF50',
  'General Science': '#4CAF50',
  'Art & Craft': '#E91E63',
  'Physical Education': '#FF5722',
  Geography: '#607D8B',
  Music: '#673AB7',
  Computer: '#3F51B5',
};

export const getSubjectColor = (name: string) => SUBJECT_COLORS[name] ?? '#6E6E73';

/** "Grade 5 - Section A" is "Grade 5 - A". */
export const shortClassName = (name: string) => name.replace(/\s*-\s*Section\s+/i, ' - ');

/** A teacher without a name has none. */
export const initialsOf = (name: string) => (name.trim() ? getUserInitials(name) : '');
