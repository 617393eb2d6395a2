import { useAppTranslation } from '@/i18n/useAppTranslation';
import { type LoadOptions, useKeyedLoad } from '../http/useKeyedLoad';
import { isSameId } from '../session/ids';
import type { RecordId, SelectedStudent } from '../session/types';
import { useStudentContext } from './StudentContext';

type ChildLoadOptions = LoadOptions & {
  /** Whose data they are, if it is one of the guardian's children. Otherwise those of the chosen child load. */
  studentId?: RecordId;
  /** Tells one thing of the child's from another. Without it nothing loads. */
  subject: RecordId | undefined;
};

/** What stands in the place of a child's data where no child is known. Trying again asks for the children. */
export function useMissingChild() {
  const { t } = useAppTranslation();
  const { hasNoStudents, isLoading, refreshSelectedStudent } = useStudentContext();
  return {
    status: isLoading ? 'loading' : 'ready',
    hasFailed: true,
    /** Nothing has failed where the school knows of no child, and trying again won't bring one. */
    failedText: hasNoStudents ? t('common.noStudents') : undefined,
    refresh: refreshSelectedStudent,
    reload: refreshSelectedStudent,
  } as const;
}

/** Loads what belongs to a child. */
export function useChildLoad<Data>(
  { studentId, subject, ...options }: ChildLoadOptions,
  fetchData: (child: SelectedStudent, last: Data | undefined) => Promise<Data>,
) {
  const { students, selectedStudent } = useStudentContext();
  const missingChild = useMissingChild();
  const child = students.find(({ id }) => isSameId(id, studentId)) ?? selectedStudent;
  const key = child && subject ? `${child.id}/${subject}` : null;
  const load = useKeyedLoad<Data>(key, (last) => fetchData(child as SelectedStudent, last), options);
  return { ...load, ...(child ? undefined : missingChild), child };
}
