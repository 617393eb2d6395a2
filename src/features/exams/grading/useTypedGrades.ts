import { useCallback, useRef, useState } from 'react';
import { rememberSession } from '@/core/session/rememberSession';
import { useDraftSaving } from '@/core/session/useDraftSaving';
import type { GradeEntryStudent } from '../examTypes';
import { type GradeSheet, gradeDrafts, type TypedGrades, withoutEmptyMarks } from './gradeDrafts';
import { leftToSend } from './gradeRules';

/** What the teacher types, kept on the phone until the school has it: neither Back nor an empty battery loses a mark. */
export function useTypedGrades(openedSheet: GradeSheet) {
  const [sheet] = useState(openedSheet);
  const [grades, setGrades] = useState<TypedGrades>({});
  const [isSameSession] = useState(rememberSession);
  const latest = useRef(grades);
  const written = useRef(grades);
  const restoring = useRef<Promise<void>>(undefined);

  const change = useCallback((update: (last: TypedGrades) => TypedGrades) => {
    const next = update(latest.current);
    // Where nothing was typed, there is nothing to keep.
    if (Object.keys({ ...latest.current, ...next }).length === 0) return;
    latest.current = next;
    setGrades(next);
  }, []);

  const save = useCallback(async () => {
    if (written.current === latest.current || !isSameSession()) return;
    written.current = latest.current;
    await gradeDrafts.write(sheet, latest.current);
  }, [sheet, isSameSession]);

  useDraftSaving(grades, save);

  /** Brings back what was typed at an earlier visit, once. */
  const restore = () => {
    restoring.current ??= gradeDrafts.read(sheet).then((draft) => change((grades) => ({ ...draft, ...grades })));
    return restoring.current;
  };
  const dropEmptyMarks = () => change(withoutEmptyMarks);
  /** `students` as the school has them now. */
  const dropSent = async (students: GradeEntryStudent[]) => {
    change((grades) => leftToSend(grades, students));
    // The teacher may have left the screen, and even have opened it again.
    if (isSameSession()) await gradeDrafts.change(sheet, (draft) => leftToSend(draft, students));
  };
  return { grades, change, restore, save, dropEmptyMarks, dropSent };
}
