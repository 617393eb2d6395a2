import { useCallback, useMemo, useRef, useState } from 'react';
import { showFailure } from '@/components/showFailure';
import { deliver } from '@/core/http/deliver';
import { useAfterEarlierVisit } from '@/core/http/useAfterEarlierVisit';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useSending } from '@/core/http/useSending';
import { withinTime } from '@/core/http/withinTime';
import { isSameId } from '@/core/session/ids';
import { rememberSession } from '@/core/session/rememberSession';
import { useDraft } from '@/core/session/useDraft';
import { todayKey } from '@/dates/calendar';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import type { StudentMark } from '../attendanceTypes';
import { countMarks, STUDENT_MARKS } from '../marks';
import type { StudentRosterPortal } from './studentRosterPortals';
import {
  type ChangedClass,
  type ClassEntry,
  changedClasses,
  type Drafts,
  dropDrafts,
  hasMarks,
  liftDrafts,
  markStudent,
  recordMarks,
  type StudentEntry,
  shownMark,
} from './studentRosterRules';

const NO_CLASSES: ClassEntry[] = [];
const NO_DRAFTS: Drafts = {};

/** Today's students by class, with the marks that have not been sent yet. */
export function useStudentRosters(portal: StudentRosterPortal) {
  const { t, language } = useAppTranslation();
  const [today] = useState(todayKey);
  const [drafts, setDrafts] = useDraft(`rosters/${today}`, NO_DRAFTS);
  const [sendingClassId, setSendingClassId] = useState<string>();
  const { isLoading: isSending, send } = useSending(`day marks/${today}`);

  /** What a pull gives up. It stays when the pull fails. */
  const givenUp = useRef(NO_DRAFTS);
  const load = useKeyedLoad(
    `${today} in ${language}`,
    async () => {
      const day = await portal.getDay(today);
      const earlier = givenUp.current;
      if (earlier !== NO_DRAFTS) setDrafts((now) => dropDrafts(now, earlier));
      return day;
    },
    // The same marks can be sent from another page.
    {
      refreshesOnReturn: true,
      onFailure: (error) => showFailure(error, portal.loadFailedKey),
    },
  );
  useAfterEarlierVisit(`day marks/${today}`, () => void load.refresh());
  const classes = load.data?.classes ?? NO_CLASSES;
  const changed = useMemo(() => changedClasses(classes, drafts), [classes, drafts]);
  const counts = useMemo(() => {
    const marks = classes.flatMap(({ students }) => students.map((student) => shownMark(student, drafts)));
    return countMarks(STUDENT_MARKS, marks);
  }, [classes, drafts]);

  const mark = useCallback(
    (student: StudentEntry, chosen: StudentMark) => setDrafts((now) => markStudent(now, student, chosen)),
    [setDrafts],
  );

  /** Others may have marked the class meanwhile. */
  const reloadClass = async (classId: string) => {
    if (!portal.getClass) return load.refresh();
    const roster = await portal.getClass(classId, today).catch(() => undefined);
    if (!roster) return;
    load.change((day) => ({
      date: roster.date || day.date,
      classes: day.classes.map((one) => (one.id === classId ? { ...one, students: roster.students } : one)),
    }));
  };

  const getStudents = async (classId: string) => {
    if (portal.getClass) return (await portal.getClass(classId, today)).students;
    return (await portal.getDay(today)).classes.find(({ id }) => id === classId)?.students ?? [];
  };

  /** Those of students whom nobody else has marked since: sent all the same, they would take the place of the newer ones. */
  const findFreeMarks = async ({ id: classId, marks }: ChangedClass) => {
    const students = await withinTime(getStudents(classId)).catch(() => undefined);
    return marks.filter(({ student_id, status }) => {
      const student = students?.find(({ id }) => isSameId(id, student_id));
      return !student || shownMark(student, drafts) === status;
    });
  };

  const submitClass = async (changed: ChangedClass) => {
    const one = { ...changed, marks: await findFreeMarks(changed) };
    if (one.marks.length < changed.marks.length) {
      void reloadClass(one.id);
      showAlert(t('common.error'), `${one.name}: ${t('screens.attendanceAlreadyRecorded')}`);
    }
    if (one.marks.length === 0) return;
    try {
      const { message } = await deliver({
        key: `day marks/${today}/${one.id}/${JSON.stringify(one.marks)}`,
        send: () => portal.submit(one, today),
        isDone: async () => hasMarks(await getStudents(one.id), one),
      });
      load.change((day) => recordMarks(day, one));
      setDrafts((now) => liftDrafts(dropDrafts(now, { [one.id]: drafts[one.id] ?? {} }), one));
      void reloadClass(one.id);
      showAlert(
        t('common.success'),
        message || t('staff.attendance.classAttendanceSubmitted', { className: one.name }),
      );
    } catch (error) {
      showFailure(error, 'staff.attendance.studentAttendanceSubmitFailed');
    }
  };

  const submit = () =>
    send(async () => {
      const isSameSession = rememberSession();
      for (const one of changed) {
        // Whoever signs in next must not send the marks of the last user.
        if (!isSameSession()) break;
        setSendingClassId(one.id);
        await submitClass(one);
      }
      setSendingClassId(undefined);
    });

  const pullDown = async () => {
    // Marks that are on their way must not be dropped, and each saved class is loaded again anyway.
    if (isSending) return;
    // Those of classes that this page does not show are kept.
    givenUp.current = Object.fromEntries(classes.flatMap(({ id }) => (drafts[id] ? [[id, drafts[id]]] : [])));
    await load.refresh();
    givenUp.current = NO_DRAFTS;
  };

  return {
    // A class that is loaded again after it was saved does not pull the list down.
    load: {
      ...load,
      status: sendingClassId && load.status === 'refreshing' ? 'ready' : load.status,
      refresh: pullDown,
    },
    date: load.data?.date ?? today,
    classes,
    counts: load.data && counts,
    drafts,
    mark,
    hasChanges: changed.length > 0,
    submit,
    isSending,
    /** The class whose marks are on their way from here. */
    sendingClassId,
  } as const;
}
