import { dataOf } from '@/core/http/replies';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import type { RecordId } from '@/core/session/types';
import type { ClassPortal } from './classPortals';
import { toTeacherRows } from './classRows';

export const useClassTeachers = (classId: RecordId | undefined, portal: ClassPortal, visit: number) =>
  useKeyedLoad(
    classId ? String(classId) : null,
    async () => toTeacherRows((await dataOf(portal.service.getClassTeachers(classId ?? ''))).teachers, portal),
    { visit },
  );
