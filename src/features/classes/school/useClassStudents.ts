import { useSentCount } from '@/core/http/deliver';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import type { RecordId } from '@/core/session/types';
import type { ClassPortal } from './classPortals';
import { keepUnchanged, type StudentRow, toStudentRows } from './classRows';
import { placeOfLeader } from './useLeaderChoice';

/** Loads anew when a leader was chosen, perhaps before the user had left the class and come back. */
export function useClassStudents(classId: RecordId, { service, role }: ClassPortal, visit: number) {
  const choices = useSentCount(placeOfLeader(classId));
  return useKeyedLoad<StudentRow[]>(
    String(classId),
    async (last) => keepUnchanged(last, toStudentRows(await service.getClassStudents(classId), role)),
    {
      visit: visit && visit + choices,
    },
  );
}
