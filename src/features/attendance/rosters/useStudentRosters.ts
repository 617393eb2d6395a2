import { useCallback, useMemo, useState } from 'react';
import { extractApiErrorMessage } from '@/core/http/apiErrors';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { todayKey } from '@/dates/calendar';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import type { StudentMark } from '../attendanceTypes';
import { countMarks, STUDENT_MARKS } from '../marks';
import type { StudentRosterPortal } from './studentRosterPortals';
import {
  type ChangedClass,
  changedClasses,
  type Drafts,
  dropSentDrafts,
  markStudent,
  type StudentEntry,
  shownMark,
} from './studentRosterRules';

/** Today's students by class, with the marks that have not been sent yet. */
export function useStudentRosters(portal: StudentRosterPortal) {
  const { t, language } = useAppTranslation();
  const [today] = useState(todayKey);
  const [drafts, setDrafts] = useState<Drafts>({});
  const [sendingClassId, setSendingClassId] = useState<string>();

  const alertFailure = (error: unknown, otherwiseKey: string) =>
    showAlert(t('common.error'), extractApiErrorMessage(error) || t(otherwiseKey));

  const { data, status, hasFailed, refresh, change } = useKeyedLoad(
    `${today} in ${language}`,
    () => portal.getDay(today),
    { onFailure: (error) => alertFailure(error, portal.loadFailedKey) },
  );
  const classes = useMemo(() => (hasFailed ? [] : (data?.classes ?? [])), [data, hasFailed]);
  const changed = useMemo(() => changedClasses(classes, drafts), [classes, drafts]);
  const counts = useMemo(() => {
    const marks = classes.flatMap(({ students }) => students.map((student) => shownMark(student, drafts)));
    return countMarks(STUDENT_MARKS, marks);
  }, [classes, drafts]);

  const mark = useCallback(
    (student: StudentEntry, chosen: StudentMark) => setDrafts((now) => markStudent(now, student, chosen)),
    [],
  );

  const reloadClass = async (classId: string) => {
    if (!portal.getClass) return refresh();
    const { date, students } = await portal.getClass(classId, today).catch(() => ({ date: undefined, students: [] }));
    change((day) => ({
      date: date || day.date,
      classes: day.classes.map((one) => (one.id === classId ? { ...one, students } : one)),
    }));
  };

  const submitClass = async (one: ChangedClass) => {
    try {
      const { success, message } = await portal.submit(one, today);
      if (!success) throw new Error(message);
      await reloadClass(one.id);
      // Only now, so that the marks do not jump back meanwhile. What was marked since the press stays.
      setDrafts((now) => dropSentDrafts(now, drafts, one.id));
      showAlert(
        t('common.success'),
        message || t('staff.attendance.classAttendanceSubmitted', { className: one.name }),
      );
    } catch (error) {
      alertFailure(error, 'staff.attendance.studentAttendanceSubmitFailed');
    }
  };

  const submit = async () => {
    for (const one of changed) {
      setSendingClassId(one.id);
      await submitClass(one);
    }
    setSendingClassId(undefined);
  };

  const pullDown = () => {
    // Marks that are on their way must not be dropped, and each saved class is loaded again anyway.
    if (sendingClassId) return;
    // After a failure there is nothing on the screen, but there may be marks that were left over from sending.
    if (!hasFailed) setDrafts({});
    void refresh();
  };

  return {
    date: data?.date ?? today,
    classes,
    counts,
    drafts,
    mark,
    hasChanges: changed.length > 0,
    submit,
    sendingClassId,
    status: sendingClassId && status === 'refreshing' ? 'ready' : status,
    refresh: pullDown,
  };
}
