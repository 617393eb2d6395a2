import { useCallback, useState } from 'react';
import { isSameId } from '@/core/ids';
import type { RecordId } from '@/core/types';
import { useKeyedLoad } from '@/core/useKeyedLoad';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { attendanceService } from '../attendanceService';
import type { StudentMark } from '../attendanceTypes';
import { toRosterEntry } from './takingRules';
import type { AttendanceRosterEntry } from './takingTypes';

type Roster = { students: AttendanceRosterEntry[]; isRecorded: boolean };

const NOBODY: AttendanceRosterEntry[] = [];

async function loadRoster(classId: RecordId, periodId: RecordId | null, date: string): Promise<Roster> {
  const { success, data } = await attendanceService.getStudentsForAttendance(classId, date, periodId);
  if (!success || !data?.students) throw new Error('No students came');
  const students = data.students.map(toRosterEntry);
  return { students, isRecorded: data.attendance_exists === true || students.some(({ status }) => status !== null) };
}

/** The students of a lesson, with the marks that the teacher is giving them. Without a class there is nobody. */
export function useRoster(classId: RecordId | null, periodId: RecordId | null, date: string) {
  const { t } = useAppTranslation();
  const key = classId === null ? null : JSON.stringify([classId, periodId, date]);
  const { data, status, refresh } = useKeyedLoad(
    key,
    () => loadRoster(classId ?? '', periodId, date),
    () => showAlert(t('common.error'), t('screens.errorLoadingStudents')),
  );
  const [savedKey, setSavedKey] = useState<string | null>();
  // Marks belong to the roster that they were given on: the next one that arrives begins anew.
  const [marked, setMarked] = useState<{ loaded: Roster; students: AttendanceRosterEntry[] }>();

  const change = useCallback(
    (changeStudent: (student: AttendanceRosterEntry) => AttendanceRosterEntry) => {
      if (!data) return;
      setMarked((last) => {
        const { students } = last?.loaded === data ? last : data;
        return { loaded: data, students: students.map(changeStudent) };
      });
    },
    [data],
  );
  const updateAttendance = useCallback(
    (studentId: RecordId, mark: StudentMark) =>
      change((student) =>
        isSameId(student.id, studentId) ? { ...student, status: student.status === mark ? null : mark } : student,
      ),
    [change],
  );

  return {
    students: (marked && marked.loaded === data ? marked : data)?.students ?? NOBODY,
    attendanceLocked: data?.isRecorded === true || (key !== null && savedKey === key),
    loadingStudents: key !== null && status === 'loading',
    refreshing: status === 'refreshing',
    refresh,
    updateAttendance,
    markAllPresent: () => change((student) => ({ ...student, status: 'present' })),
    markAllAbsent: () => change((student) => ({ ...student, status: 'absent' })),
    lock: () => setSavedKey(key),
  };
}
