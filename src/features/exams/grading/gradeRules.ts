import { numberOf } from '@/core/reading/readers';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import type { GradeEntryStudent, GradeSubmission } from '../examTypes';

/** What a teacher has typed for a student and the school has not got yet. */
type TypedGrade = {
  /** What the school had then. */
  typedOver: Partial<Pick<GradeEntryStudent, 'current_score' | 'graded_by' | 'graded_at'>>;
  /** The scores that went out to it since. They may have arrived even where the answer did not. */
  sent?: number[];
  marks?: string;
  remark?: string;
  /** The school has taken it. Students who were loaded before that lack it, here and in other windows. */
  hasArrived?: boolean;
};
/** By the student's id. */
export type TypedGrades = Record<string, TypedGrade>;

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

/** 100 where the full marks are not known. */
export function readMaxMarks(sent: unknown) {
  const marks = numberOf(sent) ?? 0;
  return marks > 0 ? marks : 100;
}

/** Whether the school has another mark since, or has closed the row: that counts then. */
function isCorrected({ typedOver, sent = [] }: TypedGrade, student: GradeEntryStudent) {
  const { current_score: score, graded_by, graded_at } = student;
  if (student.can_grade === false) return true;
  if (score !== undefined && sent.includes(score)) return false;
  // The office may have decided on the same score once more. Teachers give all scores of a class anew when they send one.
  const isAnew = graded_by !== typedOver.graded_by || graded_at !== typedOver.graded_at;
  return score !== typedOver.current_score || (graded_by === 'admin' && isAnew);
}

/** Without marks it does not count. */
const remarkOf = ({ current_score: score, current_remark }: GradeEntryStudent) =>
  score === undefined ? '' : current_remark;

/** A student's marks as the teacher sees them. */
export type GradeEntryRow = {
  student: GradeEntryStudent;
  /** What the field shows: a whole number, or nothing. */
  marks: string;
  /** Marks that nobody has touched keep their decimals. */
  score?: number;
  /** "-" without marks. */
  grade: string;
  remark: string;
  /** What of it the school has not got. */
  typed?: TypedGrade;
  gradedBy?: string;
  isLocked: boolean;
};

/** Lays what was typed over what the school has, unless the row was closed or marked anew meanwhile. */
export function toGradeRow(student: GradeEntryStudent, typed: TypedGrade | undefined, maxMarks: number): GradeEntryRow {
  const { current_score: received, graded_by } = student;
  const own = typed && !isCorrected(typed, student) ? typed : undefined;
  const score = own?.marks === undefined ? received : numberOf(own.marks);
  const isMarked = received !== undefined;
  return {
    student,
    marks: own?.marks ?? (isMarked ? String(Math.round(received)) : ''),
    score,
    grade: score === undefined ? '-' : gradeOf(score, maxMarks),
    remark: own?.remark ?? remarkOf(student),
    typed: own?.hasArrived ? undefined : own,
    gradedBy: own ? 'teacher' : isMarked ? graded_by : undefined,
    isLocked: student.can_grade === false,
  };
}

export const toGradeRows = (students: GradeEntryStudent[], grades: TypedGrades, maxMarks: number) =>
  students.map((student) => toGradeRow(student, grades[student.id], maxMarks));

/** Adds what was typed just now. */
export function typeGrade(
  grades: TypedGrades,
  student: GradeEntryStudent,
  news: Pick<TypedGrade, 'marks' | 'remark'>,
): TypedGrades {
  const { id, current_score, graded_by, graded_at } = student;
  const last = grades[id];
  const counted = last && !isCorrected(last, student) ? last : { typedOver: { current_score, graded_by, graded_at } };
  return { ...grades, [id]: { ...counted, hasArrived: undefined, ...news } };
}

/** The school may have these rows from now on, even if its answer never comes. */
export const expectSent = (grades: TypedGrades, rows: GradeEntryRow[]): TypedGrades => ({
  ...grades,
  ...Object.fromEntries(
    rows.flatMap(({ student, typed, score }) =>
      typed && score !== undefined ? [[student.id, { ...typed, sent: [...(typed.sent ?? []), score] }]] : [],
    ),
  ),
});

/** The school has these rows now. */
export const noteArrived = (grades: TypedGrades, rows: GradeEntryRow[]): TypedGrades =>
  Object.fromEntries(
    Object.entries(grades).map(([id, typed]) => {
      const hasArrived = rows.some(({ student }) => isSameId(student.id, id));
      return [id, hasArrived ? { ...typed, hasArrived } : typed];
    }),
  );

/** For students who are loaded after that: they show it themselves. */
export const withoutArrived = (grades: TypedGrades): TypedGrades =>
  Object.fromEntries(Object.entries(grades).filter(([, { hasArrived }]) => !hasArrived));

export const hasUnsent = (grades: TypedGrades = {}) => Object.keys(withoutArrived(grades)).length > 0;

/** Whether the school has no less. */
const isHeld = ({ marks, remark }: TypedGrade, student: GradeEntryStudent) =>
  (marks === undefined || numberOf(marks) === student.current_score) &&
  (remark === undefined || remark.trim() === remarkOf(student));

/** Whose typed marks give way to other ones of the school. */
export const findCorrected = (grades: TypedGrades, students: GradeEntryStudent[]) =>
  students.filter((student) => {
    const typed = grades[student.id];
    return typed && !typed.hasArrived && isCorrected(typed, student) && !isHeld(typed, student);
  });

/** Leaves out for good what the school has by now, or has marked anew: a later correction must not bring it back. */
export function leftToSend(grades: TypedGrades, students: GradeEntryStudent[]): TypedGrades {
  const isLeft = ([id, typed]: [string, TypedGrade]) => {
    const student = students.find((one) => isSameId(one.id, id));
    return !student || !(isCorrected(typed, student) || isHeld(typed, student));
  };
  const entries = Object.entries(grades);
  return entries.every(isLeft) ? grades : Object.fromEntries(entries.filter(isLeft));
}

/** An empty mark is never sent, so it must not hide the school's own for longer than the teacher looks at it. */
export const withoutEmptyMarks = (grades: TypedGrades): TypedGrades =>
  Object.fromEntries(
    Object.entries(grades)
      .map(([id, { marks, ...grade }]) => [id, marks ? { ...grade, marks } : grade] as const)
      .filter(([, grade]) => 'marks' in grade || grade.remark !== undefined),
  );

export const toSubmission = (classId: RecordId, rows: GradeEntryRow[]): GradeSubmission => ({
  class_id: classId,
  grades: rows.flatMap(({ student, score, remark }) =>
    score === undefined ? [] : { student_id: student.id, score, remark },
  ),
});

/** Whether the school has all of it. */
export const holdsGrades = (students: GradeEntryStudent[], { grades }: GradeSubmission) =>
  grades.every(({ student_id: id, score, remark }) => {
    const student = students.find((one) => isSameId(one.id, id));
    return student?.current_score === score && student.current_remark === remark.trim();
  });
