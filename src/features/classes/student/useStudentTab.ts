import { dataOf } from '@/core/http/replies';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import type { ApiResponse, RecordId } from '@/core/session/types';

export type StudentTabProps = { studentId: RecordId; refreshProfile: () => Promise<void> };

/** What one tab shows of a student; a pull loads the student's profile as well. */
export function useStudentTab<Data>(
  { studentId, refreshProfile }: StudentTabProps,
  fetchTab: (studentId: RecordId) => Promise<ApiResponse<Data>>,
) {
  const load = useKeyedLoad(String(studentId), () => dataOf(fetchTab(studentId)));
  const refresh = async () => {
    await Promise.all([load.refresh(), refreshProfile()]);
  };
  return { ...load, refresh };
}
