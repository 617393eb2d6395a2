import { type ReactNode, useState } from 'react';
import { Animated, Easing, type LayoutChangeEvent, StyleSheet, View } from 'react-native';

const CHANGE_MS = 200;

/** Grows and shrinks smoothly with its content. Android does not animate changes of layout by itself. */
export function SmoothHeight({ children }: { children: ReactNode }) {
  const [height] = useState(() => new Animated.Value(0));
  const [isMeasured, setIsMeasured] = useState(false);
  const follow = ({ nativeEvent }: LayoutChangeEvent) => {
    if (!isMeasured) {
      height.setValue(nativeEvent.layout.height);
      setIsMeasured(true);
      return;
    }
    Animated.timing(height, {
      toValue: nativeEvent.layout.height,
      duration: CHANGE_MS,
      easing: Easing.inOut(Easing.ease),
      useNativeDriver: false,
    }).start();
  };
  return (
    <Animated.View style={[styles.frame, isMeasured && { height }]}>
      <View onLayout={follow} style={styles.content}>
        {children}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' }, content: { flexShrink: 0 } });
