import { useCallback, useRef } from 'react';
import { showFailure } from '@/components/showFailure';
import { dataOf, listOf } from '@/core/http/replies';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import type { RecordId } from '@/core/session/types';
import { useDraft } from '@/core/session/useDraft';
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
  const key = classId === null ? null : JSON.stringify([classId, periodId, date]);
  const load = useKeyedLoad(key, () => getRoster(classId ?? '', periodId, date), {
    onFailure: (error) => showFailure(error, 'screens.errorLoadingStudents'),
  });
  const [marks, changeMarks, forgetMarks] = useDraft<Record<RecordId, StudentMark | null>>(`attendance/${key}`, {});
  // Marks of an earlier visit give way once the lesson is recorded.
  const isKept = (id: RecordId) => marks[id] !== undefined && !load.data?.isRecorded;
  const markOf = ({ id, status }: AttendanceRosterEntry) => (isKept(id) ? (marks[id] ?? null) : status);

  const students = load.data?.students ?? [];
  const latest = useRef(markOf);
  latest.current = markOf;
  /** A second tap on the same mark takes it back. */
  const markStudent = useCallback(
    (student: AttendanceRosterEntry, mark: StudentMark) =>
      changeMarks((last) => ({ ...last, [student.id]: latest.current(student) === mark ? null : mark })),
    [changeMarks],
  );
  const markAll = (mark: StudentMark) => changeMarks(Object.fromEntries(students.map(({ id }) => [id, mark])));
  const markAsRecorded = () => {
    load.change((roster) => ({
      students: roster.students.map((student) => ({ ...student, status: markOf(student) })),
      isRecorded: true,
    }));
    forgetMarks();
  };

  return { load, students, markOf, markStudent, markAll, markAsRecorded };
}
