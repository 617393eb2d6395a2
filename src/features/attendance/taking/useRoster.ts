import { useCallback } from 'react';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { attendanceService } from '../attendanceService';
import type { StudentMark } from '../attendanceTypes';
import { type AttendanceRosterEntry, toRosterEntry } from './takingRules';

type Roster = { students: AttendanceRosterEntry[]; isRecorded: boolean };

const NOBODY: Roster = { students: [], isRecorded: false };

async function getRoster(classId: RecordId, periodId: RecordId | null, date: string): Promise<Roster | undefined> {
  const { success, data } = await attendanceService.getStudentsForAttendance(classId, date, periodId);
  if (!success || !data?.students) return undefined;
  const students = data.students.map(toRosterEntry);
  return { students, isRecorded: data.attendance_exists === true || students.some(({ status }) => status !== null) };
}

/** The students of a lesson, with the marks that the teacher is giving them. Without a class there is nobody. */
export function useRoster(classId: RecordId | null, periodId: RecordId | null, date: string) {
  const { t } = useAppTranslation();
  const { data, status, refresh, change } = useKeyedLoad<Roster>(
    classId === null ? null : JSON.stringify([classId, periodId, date]),
    async (last) => (await getRoster(classId ?? '', periodId, date)) ?? last ?? NOBODY,
    { onFailure: () => showAlert(t('common.error'), t('screens.errorLoadingStudents')) },
  );
  const { students, isRecorded } = data ?? NOBODY;

  const changeStudents = useCallback(
    (changeStudent: (student: AttendanceRosterEntry) => AttendanceRosterEntry) =>
      change((roster) => ({ ...roster, students: roster.students.map(changeStudent) })),
    [change],
  );
  const updateAttendance = useCallback(
    (studentId: RecordId, mark: StudentMark) =>
      changeStudents((student) =>
        isSameId(student.id, studentId) ? { ...student, status: student.status === mark ? null : mark } : student,
      ),
    [changeStudents],
  );

  return {
    students,
    attendanceLocked: isRecorded,
    loadingStudents: status === 'loading',
    refreshing: status === 'refreshing',
    refresh,
    updateAttendance,
    markAllPresent: () => changeStudents((student) => ({ ...student, status: 'present' })),
    markAllAbsent: () => changeStudents((student) => ({ ...student, status: 'absent' })),
    lock: () => change((roster) => ({ ...roster, isRecorded: true })),
  };
}
