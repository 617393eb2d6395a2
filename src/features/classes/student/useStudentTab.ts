import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import type { RecordId } from '@/core/session/types';

export type StudentTabProps = { studentId: RecordId; refreshProfile: () => Promise<void> };

/** What one tab shows of a student; a pull loads the student's profile as well. */
export function useStudentTab<Data>(
  { studentId, refreshProfile }: StudentTabProps,
  fetchTab: (studentId: RecordId) => Promise<Data>,
) {
  const load = useKeyedLoad(String(studentId), () => fetchTab(studentId));
  const refresh = async () => {
    await Promise.all([load.refresh(), refreshProfile()]);
  };
  return { ...load, refresh };
}
