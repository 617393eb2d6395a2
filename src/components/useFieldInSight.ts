import { type RefObject, useEffect, useRef, useState } from 'react';
import type { ScrollView, View } from 'react-native';
import { useKeyboardHeight } from '@/platform/keyboard';

const ROOM_ABOVE = 24;
/** The field has its focus before the keyboard has moved. */
const SCROLL_DELAY_MS = 80;

/** The types of React Native leave the method out. */
type Scroll = ScrollView & { getInnerViewRef?: () => View | null };

/** Scrolls the field that is being written in to the top, clear of the keyboard. Gives the props for a field's group and for its input. */
export function useFieldInSight(scrollRef: RefObject<Scroll | null>) {
  const groups = useRef<Record<string, View | null>>({});
  const [focused, setFocused] = useState<string>();
  // In a phone's browser its height changes also while somebody looks around in the form.
  const isKeyboardOpen = useKeyboardHeight() > 0;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the keyboard takes room from a field that was in sight.
  useEffect(() => {
    if (!focused) return;
    const scrollThere = () => {
      const content = scrollRef.current?.getInnerViewRef?.();
      if (!content) return;
      groups.current[focused]?.measureLayout(content, (_left, top) =>
        scrollRef.current?.scrollTo({ y: top - ROOM_ABOVE }),
      );
    };
    const timer = setTimeout(scrollThere, SCROLL_DELAY_MS);
    return () => clearTimeout(timer);
  }, [focused, isKeyboardOpen, scrollRef]);

  return (field: string) => ({
    group: {
      ref(group: View | null) {
        groups.current[field] = group;
      },
    },
    input: { onFocus: () => setFocused(field), onBlur: () => setFocused(undefined) },
  });
}

export type FieldInSight = ReturnType<typeof useFieldInSight>;
