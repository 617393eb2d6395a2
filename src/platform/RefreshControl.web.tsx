import { type ReactElement, type ReactNode, useRef } from 'react';
import { ActivityIndicator, type RefreshControlProps, StyleSheet, View } from 'react-native';

const PULL_DISTANCE = 70;

const scrolledDistance = (from: EventTarget, frame: HTMLElement) => {
  let distance = 0;
  for (let node = from as HTMLElement | null; node && node !== frame; node = node.parentElement) {
    distance += node.scrollTop;
  }
  return distance;
};

/** The browser's own version draws nothing and knows no gesture: here a finger pulls the list down from its top. */
export function RefreshControl(props: RefreshControlProps & { children?: ReactNode }): ReactElement {
  const { refreshing, onRefresh, children, style } = props;
  const frame = useRef<View>(null);
  const pullStart = useRef<number | null>(null);
  return (
    <View
      ref={frame}
      style={[style, styles.frame]}
      onTouchStart={(event) => {
        const isAtTop = scrolledDistance(event.target as unknown as EventTarget, frame.current as never) <= 0;
        pullStart.current = isAtTop && !refreshing ? (event.nativeEvent.touches[0]?.pageY ?? null) : null;
      }}
      onTouchEnd={(event) => {
        const start = pullStart.current;
        pullStart.current = null;
        const end = event.nativeEvent.changedTouches[0]?.pageY ?? 0;
        if (start !== null && end - start > PULL_DISTANCE) onRefresh?.();
      }}
    >
      {refreshing ? <ActivityIndicator style={styles.spinner} accessibilityLabel="Refreshing" /> : null}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  spinner: { position: 'absolute', top: 12, left: 0, right: 0, zIndex: 1 },
});
