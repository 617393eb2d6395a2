import { useCallback, useEffect, useRef } from 'react';
import { type TextInput, type TextInputProps, useWindowDimensions } from 'react-native';
import { useKeyboardHeight } from '@/platform/keyboard';
import type { ListHandle } from './LoadedList';

/** Until then what stands above the list makes room. */
const SETTLING_MS = 250;

export type FieldRow = {
  /** In the list, from 0 on. A row's second field stands half a place further. */
  place: number;
  /** No field follows. */
  isLast: boolean;
  /** The key that leads to the next field. */
  onNext: (place: number) => void;
  /** Gives out the row's field, and null when it goes. */
  onField: (place: number, field: TextInput | null) => void;
};

/** For the input of a row: the keyboard stays for the next one. */
export const rowFieldProps = ({ place, isLast, onNext, onField }: FieldRow) =>
  ({
    ref: (field: TextInput | null) => onField(place, field),
    returnKeyType: isLast ? 'done' : 'next',
    submitBehavior: isLast ? 'blurAndSubmit' : 'submit',
    onSubmitEditing: () => onNext(place),
  }) satisfies TextInputProps & { ref: unknown };

/** For a list whose rows have a field each: leads from one to the next, and keeps the one with the focus in sight. */
export function useFieldRows<Row>() {
  const list = useRef<ListHandle<Row>>(null);
  const fields = useRef(new Map<number, TextInput>());
  const isKeyboardOpen = useKeyboardHeight() > 0;
  const { height } = useWindowDimensions();

  const onField = useCallback((place: number, field: TextInput | null) => {
    if (field) fields.current.set(place, field);
    else fields.current.delete(place);
  }, []);

  /** Rows without a field, and those that are closed, are passed over. */
  const onNext = useCallback((place: number) => {
    const next = Math.min(...[...fields.current.keys()].filter((one) => one > place));
    fields.current.get(next)?.focus();
  }, []);

  // The keyboard may have come over the field that called it, or made the window smaller.
  // biome-ignore lint/correctness/useExhaustiveDependencies: either takes room from the list.
  useEffect(() => {
    const timer = setTimeout(() => {
      const [place] = [...fields.current].find(([, field]) => field.isFocused()) ?? [];
      if (place !== undefined) list.current?.scrollToIndex({ index: Math.floor(place), viewPosition: 0.5 });
    }, SETTLING_MS);
    return () => clearTimeout(timer);
  }, [isKeyboardOpen, height]);

  return { list, onField, onNext };
}
