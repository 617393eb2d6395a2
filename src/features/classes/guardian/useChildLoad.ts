import { useStudentContext } from '@/core/account/StudentContext';
import { type KeyedLoad, useKeyedLoad } from '@/core/http/useKeyedLoad';
import type { RecordId } from '@/core/session/types';

/** Loads what belongs to the chosen child. Where no child is known, loading asks for the children. */
export function useChildLoad<Data>(
  fetchData: (childId: RecordId, last: Data | undefined) => Promise<Data>,
): KeyedLoad<Data> {
  const { selectedStudent: child, isLoading, refreshSelectedStudent } = useStudentContext();
  const load = useKeyedLoad<Data>(child ? String(child.id) : null, (last) => fetchData(child?.id ?? '', last));
  if (child) return load;
  const status = isLoading ? 'loading' : 'ready';
  return { ...load, status, hasFailed: true, refresh: refreshSelectedStudent, reload: refreshSelectedStudent };
}
