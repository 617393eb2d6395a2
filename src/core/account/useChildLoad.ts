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

/** Loads what belongs to a child. Where no child is known, loading again asks for the children. */
export function useChildLoad<Data>(
  { studentId, subject, ...options }: ChildLoadOptions,
  fetchData: (child: SelectedStudent, last: Data | undefined) => Promise<Data>,
) {
  const { t } = useAppTranslation();
  const { students, selectedStudent, hasNoStudents, isLoading, refreshSelectedStudent } = useStudentContext();
  const child = students.find(({ id }) => isSameId(id, studentId)) ?? selectedStudent;
  const key = child && subject ? `${child.id}/${subject}` : null;
  const load = useKeyedLoad<Data>(key, (last) => fetchData(child as SelectedStudent, last), options);
  if (child) return { ...load, child, hasNoStudents };
  return {
    ...load,
    child,
    hasNoStudents,
    status: isLoading ? 'loading' : 'ready',
    hasFailed: true,
    /** Nothing has failed where the school knows of no child, and trying again won't bring one. */
    failedText: hasNoStudents ? t('common.noStudents') : undefined,
    refresh: refreshSelectedStudent,
    reload: refreshSelectedStudent,
  } as const;
}
