import { Animated, type GestureResponderEvent, type GestureResponderHandlers } from 'react-native';
import { hasNativeDriver } from '@/platform/nativeDriver';
import { getScreenDimensions } from '@/theme';

type Zoom = { scale: number; x: number; y: number };
type Size = { width: number; height: number };
type Touch = { pageX: number; pageY: number };

const UNZOOMED: Zoom = { scale: 1, x: 0, y: 0 };
const LARGEST_SCALE = 5;
export const DOUBLE_TAP_SCALE = 2.5;
const DOUBLE_TAP_MS = 250;
/** A finger that only taps still moves this much. */
const TAP_SLOP = 10;

/** Where a view comes to rest: between its own size and the largest, and never beyond its edges. */
function restingZoom(zoom: Zoom, view: Size): Zoom {
  const scale = Math.min(Math.max(zoom.scale, 1), LARGEST_SCALE);
  const within = (offset: number, length: number) => {
    const reach = (length * (scale - 1)) / 2;
    return Math.min(Math.max(offset, -reach), reach);
  };
  return { scale, x: within(zoom.x, view.width), y: within(zoom.y, view.height) };
}

/** The middle between the first two fingers, and how far apart they are. */
function placeFingers([first, second = first]: Touch[]) {
  if (!first || !second) return { x: 0, y: 0, spread: 0 };
  return {
    x: (first.pageX + second.pageX) / 2,
    y: (first.pageY + second.pageY) / 2,
    spread: Math.hypot(first.pageX - second.pageX, first.pageY - second.pageY),
  };
}

/** Lets two fingers enlarge a view, one move it, and a double tap enlarge it or put it back. */
export function createZoomGestures() {
  const driver = { useNativeDriver: hasNativeDriver };
  const scale = new Animated.Value(1, driver);
  const x = new Animated.Value(0, driver);
  const y = new Animated.Value(0, driver);

  let viewSize: Size = getScreenDimensions();
  let shown = UNZOOMED;
  // As it was when a finger last came or went.
  let start = { zoom: UNZOOMED, fingers: placeFingers([]) };
  let isTap = false;
  let isSecondTap = false;
  let lastTapAt = Number.NEGATIVE_INFINITY;

  function show(zoom: Zoom, isAnimated = false) {
    shown = zoom;
    x.setValue(zoom.x);
    y.setValue(zoom.y);
    if (!isAnimated) scale.setValue(zoom.scale);
    else Animated.spring(scale, { toValue: zoom.scale, friction: 7, ...driver }).start();
  }

  const startFrom = (touches: Touch[]) => {
    start = { zoom: shown, fingers: placeFingers(touches) };
  };

  const handlers: GestureResponderHandlers = {
    onStartShouldSetResponder: () => true,
    onResponderTerminationRequest: () => false,

    onResponderStart({ nativeEvent: { touches } }) {
      isTap = touches.length === 1;
      isSecondTap = isTap && Date.now() - lastTapAt <= DOUBLE_TAP_MS;
      startFrom(touches);
    },

    onResponderMove({ nativeEvent: { touches } }) {
      const fingers = placeFingers(touches);
      const movedX = fingers.x - start.fingers.x;
      const movedY = fingers.y - start.fingers.y;
      if (Math.hypot(movedX, movedY) > TAP_SLOP) isTap = false;
      show({
        scale: start.zoom.scale * (fingers.spread / start.fingers.spread || 1),
        x: start.zoom.x + movedX,
        y: start.zoom.y + movedY,
      });
    },

    onResponderEnd({ nativeEvent: { touches } }: GestureResponderEvent) {
      show(restingZoom(shown, viewSize));
      startFrom(touches);
    },

    onResponderRelease() {
      if (isTap && isSecondTap) show(shown.scale > 1 ? UNZOOMED : { ...UNZOOMED, scale: DOUBLE_TAP_SCALE }, true);
      lastTapAt = isTap && !isSecondTap ? Date.now() : Number.NEGATIVE_INFINITY;
    },

    onResponderTerminate: () => show(restingZoom(shown, viewSize)),
  };

  return {
    handlers,
    // Moved after it is enlarged, so that it stays under the finger.
    transform: [{ translateX: x }, { translateY: y }, { scale }],
    setViewSize(size: Size) {
      if (size.width > 0 && size.height > 0) viewSize = size;
    },
  };
}
