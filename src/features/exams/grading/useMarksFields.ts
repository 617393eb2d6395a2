import { useCallback, useEffect, useRef } from 'react';
import type { TextInput } from 'react-native';
import type { ListHandle } from '@/components/LoadedList';
import type { GradeEntryRow } from './gradeRules';

/** Until then what stands above the list makes room. */
const SETTLING_MS = 250;

/** Leads from one row's field to the next, and keeps the one with the focus in sight. */
export function useMarksFields(rows: GradeEntryRow[], keyboardHeight: number) {
  const list = useRef<ListHandle<GradeEntryRow>>(null);
  const fields = useRef(new Map<number, TextInput>());
  const latestRows = useRef(rows);
  latestRows.current = rows;

  const holdField = useCallback((place: number, field: TextInput | null) => {
    if (field) fields.current.set(place, field);
    else fields.current.delete(place);
  }, []);

  /** Closed rows take no marks: the next open one does. */
  const focusNext = useCallback((place: number) => {
    const next = latestRows.current.findIndex(({ isLocked }, index) => index > place && !isLocked);
    fields.current.get(next)?.focus();
  }, []);

  // The keyboard may have come over the field that called it.
  useEffect(() => {
    if (keyboardHeight === 0) return;
    const timer = setTimeout(() => {
      const [place] = [...fields.current].find(([, field]) => field.isFocused()) ?? [];
      if (place !== undefined) list.current?.scrollToIndex({ index: place, viewPosition: 0.5 });
    }, SETTLING_MS);
    return () => clearTimeout(timer);
  }, [keyboardHeight]);

  return { list, holdField, focusNext };
}
