import { useEffect, useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';
import { useKeyboardHeight } from '@/platform/keyboard';

/** Scrolls to a form's only text field when the keyboard has taken its part of the screen. */
export function useFieldInView() {
  const scrollRef = useRef<ScrollView>(null);
  const fieldTop = useRef(0);
  const keyboardHeight = useKeyboardHeight();
  useEffect(() => {
    if (keyboardHeight > 0) scrollRef.current?.scrollTo({ y: fieldTop.current - 8 });
  }, [keyboardHeight]);
  const onFieldLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    fieldTop.current = nativeEvent.layout.y;
  };
  return { scrollRef, onFieldLayout };
}
