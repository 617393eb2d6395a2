import { useCallback, useMemo, useRef, useState } from 'react';
import { showFailure } from '@/components/showFailure';
import { deliver } from '@/core/http/deliver';
import { look } from '@/core/http/look';
import { useAfterEarlierVisit } from '@/core/http/useAfterEarlierVisit';
import { useSending } from '@/core/http/useSending';
import { isSameId } from '@/core/session/ids';
import { rememberSession } from '@/core/session/rememberSession';
import type { RecordId } from '@/core/session/types';
import { useDraft } from '@/core/session/useDraft';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import type { StudentMark } from '../attendanceTypes';
import { countMarks, STUDENT_MARKS } from '../marks';
import type { StudentRosterPortal } from './studentRosterPortals';
import {
  type ChangedClass,
  changedClasses,
  type Drafts,
  dropDrafts,
  hasMarks,
  liftDrafts,
  markStudent,
  overDoubtful,
  overTaken,
  recordMarks,
  type StudentEntry,
  shownMark,
} from './studentRosterRules';
import { useRosterDay } from './useRosterDay';

const NO_DRAFTS: Drafts = {};

/** Today's students by class, with the marks that have not been sent yet. */
export function useStudentRosters(portal: StudentRosterPortal, today: string, openClassId?: string) {
  const { t } = useAppTranslation();
  const [drafts, setDrafts] = useDraft(`rosters/${today}`, NO_DRAFTS);
  const [sendingClassId, setSendingClassId] = useState<string>();
  const { isLoading: isSending, send } = useSending(`day marks/${today}`);

  /** What a pull gives up. It stays when the pull fails. */
  const givenUp = useRef(NO_DRAFTS);
  const { list, open, others, date, classes, changeClass, reloadClass } = useRosterDay(
    portal,
    today,
    openClassId,
    () => {
      const earlier = givenUp.current;
      if (earlier !== NO_DRAFTS) setDrafts((now) => dropDrafts(now, earlier));
    },
  );
  const refresh = async () => {
    await list.refresh();
    void others.refresh();
  };
  useAfterEarlierVisit(`day marks/${today}`, () => void refresh());
  const changed = useMemo(() => changedClasses(classes, drafts), [classes, drafts]);
  const counts = useMemo(() => {
    // Those of some classes would pass for those of the school.
    if (classes.some(({ students }) => !students)) return undefined;
    const marks = classes.flatMap(({ students = [] }) => students.map((student) => shownMark(student, drafts)));
    return countMarks(STUDENT_MARKS, marks);
  }, [classes, drafts]);

  const mark = useCallback(
    (student: StudentEntry, chosen: StudentMark) => setDrafts((now) => markStudent(now, student, chosen)),
    [setDrafts],
  );

  /**
   * Whom others have marked since: sent all the same, the marks from here would take the place of the newer ones. The page may
   * show those already, and nobody has said so.
   */
  const findMarkedByOthers = async ({ id: classId }: ChangedClass) => {
    const students = (await look(portal.getStudents(classId, today))) ?? [];
    return students.filter((student) => {
      const own = drafts[classId]?.[student.id];
      return !!own?.mark && own.mark !== own.over && own.mark !== shownMark(student, drafts);
    });
  };

  const submitClass = async (changed: ChangedClass, departed: Drafts) => {
    try {
      const others = await findMarkedByOthers(changed);
      const isFree = ({ student_id }: { student_id: RecordId }) => !others.some(({ id }) => isSameId(id, student_id));
      const one = { ...changed, marks: changed.marks.filter(isFree) };
      if (others.length > 0) {
        void reloadClass(one.id);
        const givenUp = others.flatMap(({ id }) => {
          const own = departed[one.id]?.[id];
          return own ? [[id, own]] : [];
        });
        setDrafts((now) => dropDrafts(now, { [one.id]: Object.fromEntries(givenUp) }));
        const text = t('staff.attendance.othersMarksStay', { className: one.name });
        showAlert(t('common.error'), `${text}\n${others.map(({ name }) => name).join(', ')}`);
      }
      if (one.marks.length === 0) return;
      const { message } = await deliver({
        key: `day marks/${today}/${one.id}/${JSON.stringify(one.marks)}`,
        send: () => portal.submit(one, today),
        isDone: async () => hasMarks(await portal.getStudents(one.id, today), one),
      });
      changeClass(one.id, (students) => recordMarks(students, one));
      setDrafts((now) => liftDrafts(dropDrafts(now, { [one.id]: departed[one.id] ?? {} }), one, overTaken));
      void reloadClass(one.id);
      showAlert(
        t('common.success'),
        message || t('staff.attendance.classAttendanceSubmitted', { className: one.name }),
      );
    } catch (error) {
      // Several classes are sent in a row, and each may fail.
      const nameClass = (text: string) => [changed.name, text].filter(Boolean).join(': ');
      showFailure(error, 'staff.attendance.studentAttendanceSubmitFailed', nameClass);
    }
  };

  const submit = () =>
    send(async () => {
      const isSameSession = rememberSession();
      // Before they go out: the app may end before the answer, and they must not pass for those of others.
      const departed = changed.reduce((all, one) => liftDrafts(all, one, overDoubtful), drafts);
      setDrafts(departed);
      for (const one of changed) {
        // Whoever signs in next must not send the marks of the last user.
        if (!isSameSession()) break;
        setSendingClassId(one.id);
        await submitClass(one, departed);
      }
      setSendingClassId(undefined);
    });

  const pullDown = async () => {
    // Marks that are on their way must not be dropped, and each saved class is loaded again anyway.
    if (isSending) return;
    // Those of classes that this page does not show are kept.
    givenUp.current = Object.fromEntries(classes.flatMap(({ id }) => (drafts[id] ? [[id, drafts[id]]] : [])));
    await refresh();
    givenUp.current = NO_DRAFTS;
  };

  return {
    load: { ...list, refresh: pullDown },
    /** Of the students that come behind the classes. */
    others,
    /** Of those in the open class. */
    open,
    date,
    classes,
    counts: list.data && counts,
    drafts,
    mark,
    /** The classes with marks that have not been sent. */
    changed,
    submit,
    isSending,
    /** The class whose marks are on their way from here. */
    sendingClassId,
  } as const;
}
