import { useEffect, useRef } from 'react';
import type { ScrollView, View } from 'react-native';

const ROOM_ABOVE = 24;

/** Scrolls to the part with the field that called the keyboard, which may have come over it. */
export function useFieldInView(keyboardHeight: number) {
  const scroll = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const part = useRef<View>(null);
  useEffect(() => {
    if (keyboardHeight === 0 || !content.current) return;
    part.current?.measureLayout(content.current, (_left, top) => scroll.current?.scrollTo({ y: top - ROOM_ABOVE }));
  }, [keyboardHeight]);
  const keepInView = (focused: View | null) => {
    part.current = focused;
  };
  return { scroll, content, keepInView };
}
