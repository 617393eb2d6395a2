import { listOf } from '@/core/http/replies';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import type { ClassCard, ClassList, ClassRoster, ClassStudent, ClassSummary, ClassTeacher } from '../classTypes';
import { hexColorOf } from '../shared/classColors';
import type { ClassPortal } from './classPortals';

const toClassCard = (schoolClass: ClassSummary, portal: ClassPortal): ClassCard => ({
  id: schoolClass.id,
  grade: schoolClass.grade,
  section: schoolClass.section,
  room: schoolClass.room,
  studentCount: schoolClass.student_count,
  classTeacher: schoolClass.class_teacher,
  academicYear: schoolClass.academic_year,
  gradeColor: hexColorOf(schoolClass.grade_color),
  gradeBgColor: portal.toPaleColor(schoolClass),
});

export function toClassList({ classes, total_classes, total_students }: ClassList, portal: ClassPortal) {
  const cards = listOf(classes).map((schoolClass) => toClassCard(schoolClass, portal));
  const seats = cards.reduce((sum, { studentCount }) => sum + (Number(studentCount) || 0), 0);
  return {
    cards,
    totalClasses: portal.toTotal(total_classes, cards.length),
    totalStudents: portal.toTotal(total_students, seats),
  };
}

export type StudentRow = ClassStudent & { isLeader: boolean };

/** Administrators are told of a leader in two ways, which may name two students: then both are marked. */
export const toStudentRows = ({ students, class_leader_id: leaderId }: ClassRoster): StudentRow[] =>
  listOf(students).map((student) => ({
    ...student,
    isLeader: isSameId(student.id, leaderId) || student.is_class_leader === true,
  }));

/** After a choice nobody else is the leader. */
export const withLeader = (students: StudentRow[], leaderId: RecordId) =>
  students.map((student) => ({ ...student, isLeader: isSameId(student.id, leaderId) }));

/** One row for each subject that somebody teaches. */
export const toTeacherRows = (teachers: ClassTeacher[] | undefined, { listsTeachersWithoutSubject }: ClassPortal) =>
  listOf(teachers).flatMap((teacher) => {
    const subjects = String(teacher.subject ?? '')
      .split(',')
      .map((subject) => subject.trim())
      .filter(Boolean);
    if (subjects.length === 0 && listsTeachersWithoutSubject) subjects.push('');
    return subjects.map((subject) => ({ ...teacher, subject }));
  });

export type TeacherRow = ReturnType<typeof toTeacherRows>[number];
