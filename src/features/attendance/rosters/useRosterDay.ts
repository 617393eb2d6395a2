import { useMemo, useRef, useState } from 'react';
import { showFailure } from '@/components/showFailure';
import { fewAtOnce } from '@/core/http/fewAtOnce';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useNewestRun } from '@/core/http/useNewestRun';
import { waitForRoom } from '@/core/http/waitForRoom';
import { nobodyIfRefused, type StudentRosterPortal } from './studentRosterPortals';
import type { ClassEntry, RosterDay, StudentEntry } from './studentRosterRules';

type StudentsByClass = Record<string, StudentEntry[]>;

const studentsIn = ({ classes }: RosterDay): StudentsByClass =>
  Object.fromEntries(classes.flatMap(({ id, students }) => (students ? [[id, students]] : [])));

/**
 * The classes of a day, and their students as they come: those of the open class at once, the others a few at a time behind
 * them. A return loads the open one only, unless the others have become old. `onNews` follows each load of the classes.
 */
export function useRosterDay(portal: StudentRosterPortal, today: string, openClassId?: string, onNews?: () => void) {
  /** Known at once: the next class is asked for before anything is drawn. */
  const held = useRef<StudentsByClass>({});
  const [students, setStudents] = useState(held.current);
  const hold = (news: StudentsByClass) => {
    held.current = { ...held.current, ...news };
    setStudents(held.current);
  };
  const changes = useRef<Record<string, number>>({});
  /** To be called before students are asked for: an answer from before a change must not undo it. */
  const holdUnlessChanged = () => {
    const before = changes.current;
    const isUnchanged = ([id]: [string, unknown]) => changes.current[id] === before[id];
    return (news: StudentsByClass) => hold(Object.fromEntries(Object.entries(news).filter(isUnchanged)));
  };

  const list = useKeyedLoad(
    today,
    async () => {
      const holdNews = holdUnlessChanged();
      const day = await portal.getDay(today, openClassId);
      holdNews(studentsIn(day));
      onNews?.();
      return day;
    },
    // The same marks can be sent from another page.
    { refreshesOnReturn: true, onFailure: (error) => showFailure(error, portal.loadFailedKey) },
  );

  const loadStudents = async (id: string, getStudents = () => portal.getStudents(id, today).catch(nobodyIfRefused)) => {
    const holdNews = holdUnlessChanged();
    holdNews({ [id]: await getStudents() });
  };
  const isOpenMissing = !!list.data && !!openClassId && !students[openClassId];
  const open = useKeyedLoad(isOpenMissing ? openClassId : null, () => loadStudents(openClassId ?? ''));

  const beginRun = useNewestRun();
  const classIds = list.data?.classes.map(({ id }) => id).join() ?? null;
  const others = useKeyedLoad(classIds, async (last) => {
    const isWanted = beginRun();
    // After a failure, or beside the open class, only what is missing.
    const isNeeded = ({ id }: ClassEntry) => !!last || !held.current[id];
    const loadNeeded = async (one: ClassEntry) => {
      await waitForRoom();
      if (isWanted() && isNeeded(one)) await loadStudents(one.id);
    };
    const unnamed = list.data?.classes.filter((one) => !one.students && isNeeded(one)) ?? [];
    await fewAtOnce(unnamed, loadNeeded, isWanted);
    return true;
  });

  const classes = useMemo(
    () => list.data?.classes.map((one): ClassEntry => ({ ...one, students: students[one.id] })) ?? [],
    [list.data, students],
  );
  return {
    list,
    open,
    others,
    date: list.data?.date ?? today,
    classes,
    changeClass(id: string, change: (students: StudentEntry[]) => StudentEntry[]) {
      changes.current = { ...changes.current, [id]: (changes.current[id] ?? 0) + 1 };
      hold({ [id]: change(held.current[id] ?? []) });
    },
    /** Others may have marked the class meanwhile. Where no answer comes, it stays as it is. */
    reloadClass: (id: string) => loadStudents(id, () => portal.getStudents(id, today)).catch(() => undefined),
  };
}
