import { useCallback } from 'react';
import { showFailure } from '@/components/showFailure';
import { dataOf, listOf } from '@/core/http/replies';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import { attendanceService } from '../attendanceService';
import type { StudentMark } from '../attendanceTypes';
import { type AttendanceRosterEntry, toRosterEntry } from './takingRules';

async function getRoster(classId: RecordId, periodId: RecordId | null, date: string) {
  const reply = await dataOf(attendanceService.getStudentsForAttendance(classId, date, periodId));
  const rows = listOf(reply.students);
  const isRecorded = reply.attendance_exists === true || rows.some(({ status }) => !!status);
  return { students: rows.map(toRosterEntry), isRecorded };
}

/** The students of a lesson, with the marks that the teacher is giving them. Without a class there is nobody. */
export function useRoster(classId: RecordId | null, periodId: RecordId | null, date: string) {
  const load = useKeyedLoad(
    classId === null ? null : JSON.stringify([classId, periodId, date]),
    () => getRoster(classId ?? '', periodId, date),
    { onFailure: (error) => showFailure(error, 'screens.errorLoadingStudents') },
  );

  const { change } = load;
  const changeStudents = useCallback(
    (changeStudent: (student: AttendanceRosterEntry) => AttendanceRosterEntry) =>
      change((roster) => ({ ...roster, students: roster.students.map(changeStudent) })),
    [change],
  );
  /** A second tap on the same mark takes it back. */
  const markStudent = useCallback(
    (studentId: RecordId, mark: StudentMark) =>
      changeStudents((student) =>
        isSameId(student.id, studentId) ? { ...student, status: student.status === mark ? null : mark } : student,
      ),
    [changeStudents],
  );
  const markAll = (mark: StudentMark) => changeStudents((student) => ({ ...student, status: mark }));
  const markAsRecorded = () => change((roster) => ({ ...roster, isRecorded: true }));

  return { load, markStudent, markAll, markAsRecorded };
}
