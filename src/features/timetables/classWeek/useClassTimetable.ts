import { dataOf } from '@/core/http/replies';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import type { ApiResponse, RecordId } from '@/core/session/types';
import { type ClassTimetable, toClassDays } from './classTimetable';

/** `visit` is that of `useKeyedLoad`. */
export const useClassTimetable = (
  classId: RecordId | undefined,
  getTimetable: (classId: RecordId) => Promise<ApiResponse<ClassTimetable>>,
  visit?: number,
) =>
  useKeyedLoad(classId ? String(classId) : null, async () => toClassDays(await dataOf(getTimetable(classId ?? ''))), {
    visit,
  });
