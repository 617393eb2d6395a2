import { useCallback, useEffect, useRef } from 'react';
import { showFailure } from '@/components/showFailure';
import { findOnItsWay } from '@/core/http/deliver';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import type { RecordId } from '@/core/session/types';
import { useDraft } from '@/core/session/useDraft';
import { attendanceService } from '../attendanceService';
import type { StudentMark } from '../attendanceTypes';
import { lessonKey } from './saveMarks';
import { type AttendanceRosterEntry, isRecorded, toRosterEntry } from './takingRules';

async function getRoster(classId: RecordId, periodId: RecordId, date: string) {
  const lesson = await attendanceService.getStudentsForAttendance(classId, date, periodId);
  return { students: lesson.students.map(toRosterEntry), isRecorded: isRecorded(lesson) };
}

/** By student. */
const NO_MARKS: Record<RecordId, StudentMark | null> = {};

/** The students of a lesson, with the marks that the teacher is giving them. Without a class there is nobody. */
export function useRoster(classId: RecordId, periodId: RecordId, date: string) {
  const key = classId === '' ? null : [classId, periodId, date].join('/');
  const load = useKeyedLoad(key, () => getRoster(classId, periodId, date), {
    onFailure: (error) => showFailure(error, 'screens.errorLoadingStudents'),
  });
  // An earlier visit is still sending them.
  const { change, refresh } = load;
  useEffect(() => {
    const showRecorded = () => {
      change((roster) => ({ ...roster, isRecorded: true }));
      return refresh();
    };
    findOnItsWay(lessonKey(classId, periodId, date))?.then(showRecorded, () => undefined);
  }, [classId, periodId, date, change, refresh]);
  const [marks, changeMarks, forgetMarks] = useDraft(`attendance/${key}`, NO_MARKS);
  const isRecorded = !!load.data?.isRecorded;
  // Marks of an earlier visit give way to those that the school has.
  const given = isRecorded ? NO_MARKS : marks;
  const markOf = useCallback(
    ({ id, status }: AttendanceRosterEntry) => (given[id] === undefined ? status : given[id]),
    [given],
  );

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

  const hasUnsentMarks = given !== NO_MARKS;
  return { load, students, isRecorded, hasUnsentMarks, markOf, markStudent, markAll, markAsRecorded };
}
