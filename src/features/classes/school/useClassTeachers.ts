import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import type { RecordId } from '@/core/session/types';
import type { ClassPortal } from './classPortals';
import { toTeacherRows } from './classRows';

export const useClassTeachers = (classId: RecordId, portal: ClassPortal, visit: number) =>
  useKeyedLoad(String(classId), async () => toTeacherRows(await portal.service.getClassTeachers(classId), portal), {
    visit,
  });
