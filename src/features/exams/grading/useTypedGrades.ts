import { useCallback, useEffect, useRef, useState } from 'react';
import { rememberSession } from '@/core/session/rememberSession';
import { type GradeSheet, gradeDrafts, type TypedGrades, withoutEmptyMarks } from './gradeDrafts';

/** A moment after the last key: marks are typed quickly, one after the other. */
const WRITING_DELAY_MS = 400;

/** What the teacher types, kept on the phone until the school has it: neither Back nor an empty battery loses a mark. */
export function useTypedGrades(sheet: GradeSheet) {
  const [grades, setGrades] = useState<TypedGrades>({});
  const [isSameSession] = useState(rememberSession);
  const latest = useRef({ sheet, grades });
  latest.current = { sheet, grades };
  const written = useRef(grades);

  const save = useCallback(async () => {
    const { sheet, grades } = latest.current;
    if (written.current === grades || !isSameSession()) return;
    written.current = grades;
    await gradeDrafts.write(sheet, grades);
  }, [isSameSession]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: every key puts the writing off.
  useEffect(() => {
    const timer = setTimeout(save, WRITING_DELAY_MS);
    return () => clearTimeout(timer);
  }, [grades, save]);
  useEffect(() => () => void save(), [save]);

  /** Brings back what was typed at an earlier visit. */
  const restore = useCallback(async () => {
    const draft = await gradeDrafts.read(latest.current.sheet);
    if (Object.keys(draft).length > 0) setGrades((grades) => ({ ...draft, ...grades }));
  }, []);
  const dropEmptyMarks = useCallback(() => setGrades(withoutEmptyMarks), []);
  return { grades, setGrades, restore, save, dropEmptyMarks };
}
