import { useCallback } from 'react';
import type { RecordId } from '@/core/session/types';
import { useDraft } from '@/core/session/useDraft';
import type { TypedGrades } from './gradeRules';

const NO_GRADES: TypedGrades = {};
const NOTHING: Record<RecordId, TypedGrades> = {};

/** One draft holds all subjects of a class's exam: nothing of it can be sent any more once the results are out. */
export const typedGradesKey = (examId: RecordId, classId: RecordId) => `grades/${examId}/${classId}`;

/** What the teacher has typed for a class, by subject, until the school has it. */
export const useTypedBySubject = (examId: RecordId, classId: RecordId) =>
  useDraft(typedGradesKey(examId, classId), NOTHING);

/** What of it belongs to one subject. */
export function useTypedGrades(examId: RecordId, classId: RecordId, subjectId: RecordId) {
  const [bySubject, changeBySubject] = useTypedBySubject(examId, classId);
  const changeGrades = useCallback(
    (update: (last: TypedGrades) => TypedGrades) =>
      changeBySubject((last) => {
        const grades = last[subjectId] ?? NO_GRADES;
        const newGrades = update(grades);
        if (newGrades === grades) return last;
        const next = { ...last, [subjectId]: newGrades };
        // Where nothing is typed, there is nothing to keep.
        return Object.values(next).some((one) => Object.keys(one).length > 0) ? next : NOTHING;
      }),
    [changeBySubject, subjectId],
  );
  return [bySubject[subjectId] ?? NO_GRADES, changeGrades] as const;
}
