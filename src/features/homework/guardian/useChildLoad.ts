import { useStudentContext } from '@/core/account/StudentContext';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { isSameId } from '@/core/session/ids';
import type { RecordId, SelectedStudent } from '@/core/session/types';

type ChildLoadOptions = {
  /** Whose data they are, if it is one of the guardian's children. Otherwise those of the chosen child load. */
  studentId?: RecordId;
  /** Tells one thing of the child's from another. Without it nothing loads. */
  subject: RecordId | undefined;
  /** Loads quietly until a load has worked, as soon and as long as the user looks at the screen. */
  isOutOfDate?: boolean;
};

const NEXT_TRY_MS = 1000;

/** Loads what belongs to a child. Where no child is known, loading again asks for the children. */
export function useChildLoad<Data>(
  { studentId, subject, isOutOfDate = false }: ChildLoadOptions,
  fetchData: (child: SelectedStudent) => Promise<Data>,
) {
  const { students, selectedStudent, isLoading, refreshSelectedStudent } = useStudentContext();
  const child = students.find(({ id }) => isSameId(id, studentId)) ?? selectedStudent;
  const key = child && subject ? `${child.id}/${subject}` : null;
  const load = useKeyedLoad(key, () => fetchData(child as SelectedStudent), {
    refreshesOnReturn: isOutOfDate,
    refreshEveryMs: isOutOfDate ? NEXT_TRY_MS : undefined,
  });
  if (child) return { ...load, child };
  return { ...load, child, status: isLoading ? 'loading' : 'ready', reload: refreshSelectedStudent } as const;
}
