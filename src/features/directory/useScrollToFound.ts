import { useEffect, useRef } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import type { ListHandle } from '@/components/LoadedList';

/** Scrolls to the rows whenever the query changes: above an open keyboard there would be room for the list's head only. */
export function useScrollToFound<Item>(query: string) {
  const list = useRef<ListHandle<Item>>(null);
  const headHeight = useRef(0);
  useEffect(() => {
    if (query.trim()) list.current?.scrollToOffset({ offset: headHeight.current });
  }, [query]);
  const onHeadLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    headHeight.current = nativeEvent.layout.height;
  };
  return { list, onHeadLayout };
}
