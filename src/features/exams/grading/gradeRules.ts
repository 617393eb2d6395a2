import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import type { GradeEntryStudent, GradeSubmission } from '../examTypes';
import type { TypedGrade, TypedGrades } from './gradeDrafts';

const GRADE_SCALE = [
  [90, 'A+'],
  [80, 'A'],
  [70, 'B+'],
  [60, 'B'],
  [50, 'C+'],
  [40, 'C'],
] as const;

export const gradeOf = (score: number, maxMarks: number) =>
  GRADE_SCALE.find(([percentage]) => (score / maxMarks) * 100 >= percentage)?.[1] ?? 'F';

/** Full marks come as numbers and as texts; 100 where they are not known. */
export function readMaxMarks(marks: number | string | null | undefined) {
  const value = Number(marks);
  return value > 0 && Number.isFinite(value) ? value : 100;
}

export function readScore(score: GradeEntryStudent['current_score']): number | null {
  if (score == null || String(score).trim() === '') return null;
  return Number.isFinite(Number(score)) ? Number(score) : null;
}

/** A student's marks as the teacher sees them. */
export type GradeEntryRow = {
  student: GradeEntryStudent;
  /** What the field shows: a whole number, or nothing. */
  marks: string;
  /** What is sent: marks that nobody has touched keep their decimals. */
  score: number | null;
  /** "-" without marks. */
  grade: string;
  remark: string;
  /** What of it was typed here. */
  typed?: TypedGrade;
  gradedBy?: string | null;
  isLocked: boolean;
};

/** Lays what was typed over what the school has, unless the row was closed or marked anew meanwhile. */
export function toGradeRow(student: GradeEntryStudent, typed: TypedGrade | undefined, maxMarks: number): GradeEntryRow {
  const received = readScore(student.current_score);
  const isLocked = student.can_grade === false;
  const own = !isLocked && typed?.typedOver.includes(received) ? typed : undefined;
  const ownScore = own?.marks ? Number(own.marks) : null;
  const score = own?.marks === undefined ? received : ownScore;
  const schoolMarks = received === null ? '' : String(Math.round(received));
  return {
    student,
    marks: own?.marks ?? schoolMarks,
    score,
    grade: score === null ? '-' : gradeOf(score, maxMarks),
    remark: own?.remark ?? ((received !== null && student.current_remark) || ''),
    typed: own,
    gradedBy: own ? 'teacher' : received === null ? undefined : student.graded_by,
    isLocked,
  };
}

/** Adds what was typed just now. */
export function typeGrade(grades: TypedGrades, student: GradeEntryStudent, news: Omit<TypedGrade, 'typedOver'>) {
  const score = readScore(student.current_score);
  const last = grades[student.id];
  const counted = last?.typedOver.includes(score) ? last : { typedOver: [score] };
  return { ...grades, [student.id]: { ...counted, ...news } };
}

/** The school may have these rows from now on, even if its answer never comes: what is typed next is typed over them. */
export const expectSent = (grades: TypedGrades, rows: GradeEntryRow[]): TypedGrades => ({
  ...grades,
  ...Object.fromEntries(
    rows.flatMap(({ student, typed, score }) =>
      typed ? [[student.id, { ...typed, typedOver: [...typed.typedOver, score] }]] : [],
    ),
  ),
});

/** Leaves out for good what the school has by now, or has marked anew: a later correction must not bring it back. */
export const leftToSend = (grades: TypedGrades, students: GradeEntryStudent[]): TypedGrades =>
  Object.fromEntries(
    Object.entries(grades).filter(([id, { typedOver, marks, remark }]) => {
      const student = students.find((one) => isSameId(one.id, id));
      if (!student) return true;
      const score = readScore(student.current_score);
      const hasMarks = score !== null && (marks === undefined || Number(marks) === score);
      const hasRemark = remark === undefined || remark === (student.current_remark ?? '');
      return typedOver.includes(score) && !(hasMarks && hasRemark);
    }),
  );

/** How far the marking has come; `average` is in percent of the full marks. */
export function summarizeGrades(rows: GradeEntryRow[], maxMarks: number) {
  const marks = rows.flatMap((row) => (row.marks ? Number(row.marks) : []));
  const sum = marks.reduce((total, mark) => total + mark, 0);
  return { total: rows.length, graded: marks.length, average: marks.length && (sum / marks.length / maxMarks) * 100 };
}

export const toSubmission = (classId: RecordId, rows: GradeEntryRow[]): GradeSubmission => ({
  class_id: classId,
  grades: rows.flatMap(({ student, score, remark }) =>
    score === null ? [] : { student_id: student.id, score, remark },
  ),
});
