import { useCallback, useMemo, useRef, useState } from 'react';
import { showFailure } from '@/components/showFailure';
import { fewAtOnce } from '@/core/http/fewAtOnce';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useNewestRun } from '@/core/http/useNewestRun';
import { nobodyIfRefused, type StudentRosterPortal } from './studentRosterPortals';
import type { ClassEntry, RosterDay, StudentEntry } from './studentRosterRules';

type StudentsByClass = Record<string, StudentEntry[]>;

const studentsIn = ({ classes }: RosterDay): StudentsByClass =>
  Object.fromEntries(classes.flatMap(({ id, students }) => (students ? [[id, students]] : [])));

/**
 * The classes of a day, and their students as they come: those of the open class first, the others a few at a time behind
 * it. A return loads the open one only, unless the others have become old. `onNews` follows each load of the classes.
 */
export function useRosterDay(portal: StudentRosterPortal, today: string, openClassId?: string, onNews?: () => void) {
  const [students, setStudents] = useState<StudentsByClass>({});
  const hold = useCallback((news: StudentsByClass) => setStudents((last) => ({ ...last, ...news })), []);
  const latest = useRef({ students, openClassId });
  latest.current = { students, openClassId };

  const list = useKeyedLoad(
    today,
    async () => {
      const day = await portal.getDay(today, latest.current.openClassId);
      hold(studentsIn(day));
      onNews?.();
      return day;
    },
    // The same marks can be sent from another page.
    { refreshesOnReturn: true, onFailure: (error) => showFailure(error, portal.loadFailedKey) },
  );

  const beginRun = useNewestRun();
  const classIds = list.data?.classes.map(({ id }) => id).join() ?? null;
  const others = useKeyedLoad(classIds, async (last) => {
    const isWanted = beginRun();
    const unnamed = list.data?.classes.filter((one) => !one.students) ?? [];
    // After a failure only what is missing.
    const waiting = new Set(unnamed.map(({ id }) => id).filter((id) => last || !latest.current.students[id]));
    const takeNext = () => {
      const { openClassId = '' } = latest.current;
      const [next] = waiting.has(openClassId) ? [openClassId] : waiting;
      if (next) waiting.delete(next);
      return isWanted() ? next : undefined;
    };
    await fewAtOnce(takeNext, async (id) => hold({ [id]: await portal.getStudents(id, today).catch(nobodyIfRefused) }));
    return true;
  });

  const classes = useMemo(
    () => list.data?.classes.map((one): ClassEntry => ({ ...one, students: students[one.id] })) ?? [],
    [list.data, students],
  );
  return {
    list,
    others,
    date: list.data?.date ?? today,
    classes,
    changeClass: useCallback(
      (id: string, change: (students: StudentEntry[]) => StudentEntry[]) =>
        setStudents((last) => ({ ...last, [id]: change(last[id] ?? []) })),
      [],
    ),
  };
}
