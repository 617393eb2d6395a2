import { useCallback, useEffect } from 'react';
import { showFailure } from '@/components/showFailure';
import { useAfterEarlierSuccess } from '@/core/http/useAfterEarlierSuccess';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import type { RecordId } from '@/core/session/types';
import { useDraft } from '@/core/session/useDraft';
import { i18n } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';
import { attendanceService } from '../attendanceService';
import type { StudentMark } from '../attendanceTypes';
import { type DraftMark, isOverruled, shownOver, tapMark } from '../draftMarks';
import { lessonKey } from './saveMarks';
import { type AttendanceRosterEntry, isRecorded, toRosterEntry } from './takingRules';

async function getRoster(classId: RecordId, periodId: RecordId, date: string) {
  const lesson = await attendanceService.getStudentsForAttendance(classId, date, periodId);
  return { students: lesson.students.map(toRosterEntry), isRecorded: isRecorded(lesson) };
}

/** By student. */
const NO_MARKS: Record<RecordId, DraftMark> = {};

/** The students of a lesson, with the marks that the teacher is giving them. Without a class there is nobody. */
export function useRoster(classId: RecordId, periodId: RecordId, date: string) {
  const key = lessonKey(classId, periodId, date);
  const load = useKeyedLoad(classId === '' ? null : key, () => getRoster(classId, periodId, date), {
    // It may have been marked meanwhile, by a colleague or in another window.
    refreshesOnReturn: true,
    onFailure: (error) => showFailure(error, 'screens.errorLoadingStudents'),
  });
  useAfterEarlierSuccess(key, () => {
    load.change((roster) => ({ ...roster, isRecorded: true }));
    void load.refresh();
  });
  const [marks, changeMarks, forgetMarks] = useDraft(key, NO_MARKS);
  const isRecorded = !!load.data?.isRecorded;
  // Marks of an earlier visit give way to those that the school has.
  const given = isRecorded ? NO_MARKS : marks;
  useEffect(() => {
    if (!isRecorded || marks === NO_MARKS) return;
    forgetMarks();
    // Such as a correction after a lost answer: whoever gave it would take it for sent.
    const overruled = (load.data?.students ?? []).filter(({ id, status }) => isOverruled(status, marks[id]));
    if (overruled.length === 0) return;
    const names = overruled.map(({ name }) => name).join('\n');
    showAlert(i18n.t('screens.takeAttendance'), `${i18n.t('screens.otherMarksRecorded')}\n${names}`);
  }, [isRecorded, marks, forgetMarks, load.data]);
  const markOf = useCallback(({ id, status }: AttendanceRosterEntry) => shownOver(status, given[id]), [given]);

  const students = load.data?.students ?? [];
  const markStudent = useCallback(
    ({ id, status }: AttendanceRosterEntry, mark: StudentMark) =>
      changeMarks((last) => ({ ...last, [id]: tapMark(status, last[id], mark) })),
    [changeMarks],
  );
  /** Whoever is on leave by the office stays so until the teacher decides otherwise. */
  const markAll = (mark: StudentMark) => {
    const others = students.filter(({ status }) => !status);
    changeMarks((last) => ({ ...last, ...Object.fromEntries(others.map(({ id }) => [id, { mark, over: null }])) }));
  };
  const markAsRecorded = () => {
    load.change((roster) => ({
      students: roster.students.map((student) => ({ ...student, status: markOf(student) })),
      isRecorded: true,
    }));
    forgetMarks();
  };

  const hasUnsentMarks = students.some((student) => markOf(student) !== student.status);
  return { load, students, isRecorded, hasUnsentMarks, markOf, markStudent, markAll, markAsRecorded };
}
