import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import type { ClassCard, ClassList, ClassRoster, ClassStudent, ClassSummary, ClassTeacher } from '../classTypes';
import type { ClassPortal } from './classPortals';

const toClassCard = (schoolClass: ClassSummary, portal: ClassPortal): ClassCard => ({
  id: schoolClass.id,
  grade: schoolClass.grade,
  section: schoolClass.section,
  room: schoolClass.room,
  studentCount: schoolClass.student_count,
  classTeacher: schoolClass.class_teacher,
  academicYear: schoolClass.academic_year,
  gradeColor: schoolClass.grade_color,
  gradeBgColor: portal.toPaleColor(schoolClass),
});

export function toClassList({ classes, total_classes, total_students }: ClassList, portal: ClassPortal) {
  const cards = classes.map((schoolClass) => toClassCard(schoolClass, portal));
  return {
    cards,
    totalClasses: total_classes ?? cards.length,
    totalStudents: total_students ?? cards.reduce((sum, { studentCount = 0 }) => sum + studentCount, 0),
  };
}

export type StudentRow = ClassStudent & { isLeader: boolean };

/** Administrators are told of a leader in two ways, which may name two students: then both are marked. */
export const toStudentRows = ({ students, class_leader_id: leaderId }: ClassRoster, role: ClassPortal['role']) =>
  students.map(
    (student): StudentRow => ({
      ...student,
      isLeader: isSameId(student.id, leaderId) || (role === 'admin' && !!student.is_class_leader),
    }),
  );

/** Students about whom nothing has changed stay the same rows: those are not drawn again. */
export const keepUnchanged = (last: StudentRow[] = [], students: StudentRow[]) =>
  students.map((student, index) => {
    const known = last[index];
    return known && JSON.stringify(known) === JSON.stringify(student) ? known : student;
  });

/** After a choice nobody else is the leader. */
export const withLeader = (students: StudentRow[], leaderId: RecordId) =>
  keepUnchanged(
    students,
    students.map((student) => ({ ...student, isLeader: isSameId(student.id, leaderId) })),
  );

/** One row for each subject that somebody teaches. */
export const toTeacherRows = (teachers: ClassTeacher[], { listsTeachersWithoutSubject }: ClassPortal) =>
  teachers.flatMap((teacher) => {
    const subjects = teacher.subject
      .split(',')
      .map((subject) => subject.trim())
      .filter(Boolean);
    if (subjects.length === 0 && listsTeachersWithoutSubject) subjects.push('');
    return subjects.map((subject) => ({ ...teacher, subject }));
  });
