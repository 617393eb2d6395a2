import { type ReactNode, useRef } from 'react';
import { type LayoutChangeEvent, ScrollView } from 'react-native';
import { RefreshControl } from '@/platform/RefreshControl';
import { useTabBarClearance } from '@/routing/tabBarSize';
import { Spacing } from '@/theme';

type CalendarPageProps = {
  isRefreshing?: boolean;
  color: string;
  onRefresh: () => void;
  /** Is given the `onLayout` of the first event of a day. */
  children: (bringIntoSight: (event: LayoutChangeEvent) => void) => ReactNode;
};

/** On a small phone the events of a day lie below the screen: a tap on it would seem to do nothing, did they not come up. */
export function CalendarPage({ isRefreshing = false, color, onRefresh, children }: CalendarPageProps) {
  const paddingBottom = useTabBarClearance();
  const page = useRef<ScrollView>(null);
  const sight = useRef({ top: 0, height: 0 });
  const bringIntoSight = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const y = layout.y + layout.height + paddingBottom - sight.current.height;
    if (y > sight.current.top) page.current?.scrollTo({ y });
  };
  return (
    <ScrollView
      ref={page}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => {
        sight.current.top = nativeEvent.contentOffset.y;
      }}
      onLayout={({ nativeEvent }) => {
        sight.current.height = nativeEvent.layout.height;
      }}
      contentContainerStyle={{ flexGrow: 1, gap: 12, padding: Spacing.md, paddingBottom }}
      showsVerticalScrollIndicator={false}
      refreshControl={
        <RefreshControl refreshing={isRefreshing} onRefresh={onRefresh} colors={[color]} tintColor={color} />
      }
    >
      {children(bringIntoSight)}
    </ScrollView>
  );
}
