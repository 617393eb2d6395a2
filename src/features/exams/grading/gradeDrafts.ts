import { ownedStore } from '@/core/session/ownedStore';
import type { RecordId } from '@/core/session/types';

/** What a teacher has typed for a student and the school has not got yet. */
export type TypedGrade = {
  /** The scores that the school may have had by then. Once it gives another one, that counts. */
  typedOver: (number | null)[];
  marks?: string;
  remark?: string;
};
/** By the student's id. */
export type TypedGrades = Record<string, TypedGrade>;

/** The marks of one class in one subject of an exam. */
export type GradeSheet = { examId: RecordId; classId: RecordId; subjectId?: RecordId };

const keyOf = ({ examId, classId }: GradeSheet) => `grades_${examId}_${classId}`;
const subjectOf = ({ subjectId }: GradeSheet) => String(subjectId ?? '');

/** An empty mark is never sent, so it must not hide the school's own for longer than the teacher looks at it. */
export const withoutEmptyMarks = (grades: TypedGrades): TypedGrades =>
  Object.fromEntries(
    Object.entries(grades)
      .map(([id, { marks, ...grade }]) => [id, marks ? { ...grade, marks } : grade] as const)
      .filter(([, grade]) => 'marks' in grade || grade.remark !== undefined),
  );

export const gradeDrafts = {
  async read(sheet: GradeSheet): Promise<TypedGrades> {
    const bySubject = await ownedStore.read<Record<string, TypedGrades>>(keyOf(sheet)).catch(() => null);
    return bySubject?.[subjectOf(sheet)] ?? {};
  },
  write: (sheet: GradeSheet, grades: TypedGrades) => gradeDrafts.change(sheet, () => grades),
  async change(sheet: GradeSheet, update: (last: TypedGrades) => TypedGrades) {
    const subject = subjectOf(sheet);
    const change = (bySubject: Record<string, TypedGrades> | null) => ({
      ...bySubject,
      [subject]: withoutEmptyMarks(update(bySubject?.[subject] ?? {})),
    });
    await ownedStore.change(keyOf(sheet), change).catch(() => undefined);
  },
  /** Of all subjects. */
  async forget(examId: RecordId, classId: RecordId) {
    const key = keyOf({ examId, classId });
    const hasDraft = await ownedStore.read(key).catch(() => null);
    if (hasDraft) await ownedStore.remove(key).catch(() => undefined);
  },
};
