import { NavigationContainerRefContext } from '@react-navigation/native';
import { createContext, type ReactNode, useCallback, useContext, useEffect, useMemo, useRef } from 'react';
import { store } from '@/platform/store';
import { soon } from '../http/soon';
import { useKeyedLoad } from '../http/useKeyedLoad';
import { ENV, STORAGE_KEYS } from '../session/config';
import { isSameId } from '../session/ids';
import { readStudent } from '../session/readSession';
import { rememberSession } from '../session/rememberSession';
import { parseStored } from '../session/storedSession';
import type { RecordId, SelectedStudent } from '../session/types';
import { guardianAPI } from './guardianAPI';
import { getActiveRole } from './session';

export type StudentContextValue = {
  selectedStudent: SelectedStudent | null;
  students: SelectedStudent[];
  /** The school has answered, and knows of no child. */
  hasNoStudents: boolean;
  isLoading: boolean;
  isLoadingStudents: boolean;
  setSelectedStudent: (student: SelectedStudent) => Promise<void>;
  refreshSelectedStudent: () => Promise<void>;
};

const StudentContext = createContext<StudentContextValue | null>(null);

const storeChoice = (student: SelectedStudent) => store.setItem(STORAGE_KEYS.SELECTED_STUDENT, JSON.stringify(student));

const readChoice = async () => readStudent(parseStored(await store.getItem(STORAGE_KEYS.SELECTED_STUDENT)));

type Children = { students: SelectedStudent[]; selectedId?: RecordId };

/**
 * The guardian's children as the school lists them now; nothing for other roles. `own` holds the child that this window has
 * begun with or chosen since: what is stored may be the choice of another one.
 */
async function getChildren(own: { current?: RecordId }): Promise<Children | undefined> {
  if ((await getActiveRole()) !== 'guardian') return undefined;
  const isSameSession = rememberSession();
  const students = await guardianAPI.getStudents();
  const chosenId = own.current ?? (await readChoice()).id;
  const listed = students.find((child) => isSameId(child.id, chosenId));
  const selected = listed ?? students.find((child) => child.is_primary === 1) ?? students[0];
  // Whoever has gone on with another child, since this one was not listed, stays with that.
  own.current = selected?.id ?? own.current;
  // A reply that outlived its session must not choose a child for the next guardian.
  if (selected && isSameSession()) await storeChoice(selected);
  return { students, selectedId: selected?.id };
}

/** Holds the child whose data a guardian looks at, for all screens. Other roles have none. */
export function StudentProvider({ children }: { children: ReactNode }) {
  const navigation = useContext(NavigationContainerRefContext);
  const own = useRef<RecordId>(undefined);
  const { data, status, hasFailed, refresh, change } = useKeyedLoad('children', () =>
    // Every page of a child waits for them.
    soon(getChildren(own), ENV.API_TIMEOUT),
  );

  // One that is on its way would be thrown away by the next.
  const isMissing = hasFailed && !data && status === 'ready';
  useEffect(() => {
    // No screen can load anything without a child: each step of the guardian's tries again.
    if (isMissing) return navigation?.addListener('state', () => void refresh());
  }, [isMissing, navigation, refresh]);

  const setSelectedStudent = useCallback(
    async (student: SelectedStudent) => {
      await storeChoice(student);
      own.current = student.id;
      change((last) => {
        if (!last) return last;
        // The school may have listed a new child since.
        const isListed = last.students.some(({ id }) => isSameId(id, student.id));
        return { students: isListed ? last.students : [...last.students, student], selectedId: student.id };
      });
    },
    [change],
  );

  const value = useMemo(() => {
    const students = data?.students ?? [];
    const isLoading = status !== 'ready' && students.length === 0;
    return {
      selectedStudent: students.find(({ id }) => isSameId(id, data?.selectedId)) ?? null,
      students,
      hasNoStudents: data?.students.length === 0,
      isLoading,
      isLoadingStudents: isLoading,
      setSelectedStudent,
      refreshSelectedStudent: refresh,
    };
  }, [data, status, setSelectedStudent, refresh]);
  return <StudentContext.Provider value={value}>{children}</StudentContext.Provider>;
}

export function useStudentContext(): StudentContextValue {
  const value = useContext(StudentContext);
  if (!value) throw new Error('useStudentContext must be used within a StudentProvider');
  return value;
}
