import { NavigationContainerRefContext } from '@react-navigation/native';
import { createContext, type ReactNode, useCallback, useContext, useEffect, useMemo, useState } from 'react';
import { AppState } from 'react-native';
import { store } from '@/platform/store';
import { STORAGE_KEYS } from '../session/config';
import { isSameId } from '../session/ids';
import { readStudent } from '../session/readSession';
import { rememberSession } from '../session/rememberSession';
import { parseStored } from '../session/storedSession';
import type { SelectedStudent } from '../session/types';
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

/** Holds the child whose data a guardian looks at, for all screens. Other roles have none. */
export function StudentProvider({ children }: { children: ReactNode }) {
  const [selectedStudent, showStudent] = useState<SelectedStudent | null>(null);
  const [listedStudents, setStudents] = useState<SelectedStudent[]>();
  const [isLoading, setIsLoading] = useState(true);
  const [hasFailed, setHasFailed] = useState(false);
  const navigation = useContext(NavigationContainerRefContext);

  const refreshSelectedStudent = useCallback(async () => {
    setIsLoading(true);
    setHasFailed(false);
    try {
      if ((await getActiveRole()) === 'guardian') {
        const isSameSession = rememberSession();
        const listed = await guardianAPI.getStudents();
        const chosen = await readChoice();
        // A reply that outlived its session must not choose a child for the next guardian.
        if (isSameSession()) {
          const stillListed = listed.find((child) => isSameId(child.id, chosen.id));
          const student = stillListed ?? listed.find((child) => child.is_primary === 1) ?? listed[0] ?? null;
          setStudents(listed);
          if (student && !stillListed) await storeChoice(student);
          showStudent(student);
        }
      }
    } catch {
      // Screens say so themselves.
      setHasFailed(true);
    }
    setIsLoading(false);
  }, []);

  useEffect(() => {
    void refreshSelectedStudent();
  }, [refreshSelectedStudent]);

  const isMissing = hasFailed && !listedStudents;
  useEffect(() => {
    if (!isMissing) return;
    // No screen can load anything without a child: each step of the guardian's tries again.
    const appState = AppState.addEventListener(
      'change',
      (state) => state === 'active' && void refreshSelectedStudent(),
    );
    const stop = navigation?.addListener('state', () => void refreshSelectedStudent());
    return () => {
      appState.remove();
      stop?.();
    };
  }, [isMissing, navigation, refreshSelectedStudent]);

  const setSelectedStudent = useCallback(async (student: SelectedStudent) => {
    await storeChoice(student);
    showStudent(student);
  }, []);

  const value = useMemo(
    () => ({
      selectedStudent,
      students: listedStudents ?? [],
      hasNoStudents: listedStudents?.length === 0,
      isLoading,
      isLoadingStudents: isLoading,
      setSelectedStudent,
      refreshSelectedStudent,
    }),
    [selectedStudent, listedStudents, isLoading, setSelectedStudent, refreshSelectedStudent],
  );
  return <StudentContext.Provider value={value}>{children}</StudentContext.Provider>;
}

export function useStudentContext(): StudentContextValue {
  const value = useContext(StudentContext);
  if (!value) throw new Error('useStudentContext must be used within a StudentProvider');
  return value;
}
