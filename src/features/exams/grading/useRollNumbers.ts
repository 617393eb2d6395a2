import { useEffect, useMemo } from 'react';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import { classService } from '@/features/classes/classService';
import type { GradeEntryStudent } from '../examTypes';

const placeOf = (_student: GradeEntryStudent, index: number) => String(index + 1).padStart(3, '0');

/**
 * What stands under "Roll", in the order of the students. An exam's list knows only their places, which differ from the roll
 * numbers once somebody has left the class. Where two students have one name, the class's own list tells them apart.
 */
export function useRollNumbers(classId: RecordId, students: GradeEntryStudent[]) {
  const hasNamesakes = new Set(students.map(({ name }) => name.trim())).size < students.length;
  const { data, hasFailed, loadQuietly } = useKeyedLoad(
    hasNamesakes ? String(classId) : null,
    async () => (await classService.getClassStudents(classId)).students,
    { getsOld: false },
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever pulls the marks down also wants the numbers that did not come.
  useEffect(() => {
    if (hasFailed) void loadQuietly();
  }, [students]);

  return useMemo(() => {
    const numbers = students.map(({ id }) => data?.find((one) => isSameId(one.id, id))?.roll_no);
    // Until the list has come, nobody must take a place for a number. A school without roll numbers leaves the places.
    const showsNumbers = data ? numbers.some(Boolean) : hasNamesakes;
    return showsNumbers ? numbers.map((number) => number || '--') : students.map(placeOf);
  }, [students, hasNamesakes, data]);
}
