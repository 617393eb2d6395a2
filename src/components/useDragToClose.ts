import { useEffect, useRef, useState } from 'react';
import { Animated, PanResponder, type ViewStyle } from 'react-native';
import { hasNativeDriver } from '@/platform/nativeDriver';

/** A finger that only taps still moves this much. */
const SLOP = 5;
const CLOSING_DISTANCE = 100;
/** In points a millisecond. */
const CLOSING_SPEED = 0.5;

const driver = { useNativeDriver: hasNativeDriver };

// Otherwise the browser would take the finger for one that scrolls.
const leaveTouchesToSheet = { touchAction: 'none' } as ViewStyle;

/** Lets a finger pull a sheet down by its `dragArea`: the `offset` follows it, and a long or quick pull closes the sheet. */
export function useDragToClose(visible: boolean, onClose: () => void) {
  const latest = useRef(onClose);
  latest.current = onClose;
  const [{ offset, dragArea }] = useState(() => {
    const offset = new Animated.Value(0, driver);
    const goBack = () => Animated.spring(offset, { toValue: 0, ...driver }).start();
    const { panHandlers } = PanResponder.create({
      onMoveShouldSetPanResponder: (_event, { dy }) => Math.abs(dy) > SLOP,
      onPanResponderMove: (_event, { dy }) => offset.setValue(Math.max(0, dy)),
      onPanResponderRelease(_event, { dy, vy }) {
        if (dy > CLOSING_DISTANCE || vy > CLOSING_SPEED) latest.current();
        // Whatever comes of it: a form that is being sent stays open.
        goBack();
      },
      onPanResponderTerminate: goBack,
    });
    return { offset, dragArea: { ...panHandlers, style: leaveTouchesToSheet } };
  });
  useEffect(() => {
    if (visible) offset.setValue(0);
  }, [visible, offset]);
  return { offset, dragArea };
}
