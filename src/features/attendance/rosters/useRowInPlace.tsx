import { useCallback, useLayoutEffect, useRef } from 'react';
import { type CellRendererProps, type ScrollViewProps, View } from 'react-native';
import type { ListHandle } from '@/components/LoadedList';

/**
 * Rows that go from above another may have filled many screens. The list follows, so that the other one stays where it is:
 * under the finger that has just opened it. Gives what the list takes.
 */
export function useRowInPlace<Row>(rows: Row[], keyOf: (row: Row) => string, key: string) {
  const list = useRef<ListHandle<Row>>(null);
  const scrolledTo = useRef(0);
  const onScroll = useCallback<NonNullable<ScrollViewProps['onScroll']>>(({ nativeEvent }) => {
    scrolledTo.current = nativeEvent.contentOffset.y;
  }, []);

  const heights = useRef(new Map<string, number>());
  const CellRendererComponent = useCallback(
    ({ item, onLayout, ...cell }: CellRendererProps<Row>) => (
      <View
        {...cell}
        onLayout={(event) => {
          heights.current.set(keyOf(item), event.nativeEvent.layout.height);
          onLayout?.(event);
        }}
      />
    ),
    [keyOf],
  );

  const lastKeys = useRef<string[]>([]);
  useLayoutEffect(() => {
    const keys = rows.map(keyOf);
    const above = lastKeys.current.slice(0, Math.max(0, lastKeys.current.indexOf(key)));
    const gone = keys.includes(key) ? above.filter((one) => !keys.includes(one)) : [];
    lastKeys.current = keys;
    if (gone.length === 0) return;
    let offset = scrolledTo.current;
    let height = 0;
    for (const one of gone) {
      // Rows that a quick scroll has passed over are about as high as those before them.
      height = heights.current.get(one) ?? height;
      offset -= height;
    }
    list.current?.scrollToOffset({ offset, animated: false });
  }, [rows, keyOf, key]);

  return { ref: list, onScroll, CellRendererComponent };
}
