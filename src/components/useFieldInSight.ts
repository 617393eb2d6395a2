import { type RefObject, useEffect, useRef, useState } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';
import { useKeyboardHeight } from '@/platform/keyboard';

const ROOM_ABOVE = 12;
/** The field has its focus before the keyboard has moved. */
const SCROLL_DELAY_MS = 80;

/** Scrolls the field that is being written in to the top, clear of the keyboard. Gives the props for a field's group and for its input. */
export function useFieldInSight(scrollRef: RefObject<ScrollView | null>) {
  const tops = useRef<Record<string, number>>({});
  const [focused, setFocused] = useState<string>();
  const keyboardHeight = useKeyboardHeight();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the keyboard takes room from a field that was in sight.
  useEffect(() => {
    if (!focused) return;
    const y = Math.max(0, (tops.current[focused] ?? 0) - ROOM_ABOVE);
    const timer = setTimeout(() => scrollRef.current?.scrollTo({ y, animated: true }), SCROLL_DELAY_MS);
    return () => clearTimeout(timer);
  }, [focused, keyboardHeight, scrollRef]);

  return (field: string) => ({
    group: {
      onLayout({ nativeEvent }: LayoutChangeEvent) {
        tops.current[field] = nativeEvent.layout.y;
      },
    },
    input: { onFocus: () => setFocused(field), onBlur: () => setFocused(undefined) },
  });
}
