import { useEffect, useState, useSyncExternalStore } from 'react';
import { Dimensions, type GestureResponderEvent, type PointerEvent } from 'react-native';
import { SimpleEventEmitter } from '@/core/session/authEvents';
import { isRecent } from '@/dates/isRecent';
import { DOUBLE_TAP_MS } from '@/platform/repeatedAlert';
import { TapShield, type TapShieldProps } from './TapShield';

/** In points, from one tap to the next of a quick hand. */
const REACH = 60;

let lastTouch = { x: 0, y: 0, at: 0 };

/** For the root of the app: also what is touched in the windows above it passes there. */
export function noteTouch({ nativeEvent }: GestureResponderEvent | PointerEvent) {
  const point = 'touches' in nativeEvent ? nativeEvent.touches[0] : nativeEvent;
  if (point) lastTouch = { x: point.pageX, y: point.pageY, at: Date.now() };
}

const events = new SimpleEventEmitter<'closing'>();
const subscribe = (listener: () => void) => events.on('closing', listener);

type Closing = TapShieldProps & { number: number };
let lastClosing: Closing = { number: 0 };
const getLastClosing = () => lastClosing;

/** Without a place, all is shielded: nobody knows where the system's own windows were touched. */
export function shieldWindows(place?: TapShieldProps['place']) {
  lastClosing = { number: lastClosing.number + 1, place };
  events.emit('closing');
}

/** Around the tap that has closed a window: whoever taps elsewhere means it. */
function shieldTouch() {
  const { x, y, at } = lastTouch;
  if (!isRecent(at, DOUBLE_TAP_MS)) return;
  const { width, height } = Dimensions.get('window');
  // What reaches beyond the edge would let a browser scroll the page. That is larger than the window while a keyboard is open.
  const [left, top, right, bottom] = [x, y, width - x, height - y].map((room) => Math.max(0, room - REACH));
  shieldWindows({ left, top, right, bottom, maxWidth: 2 * REACH, maxHeight: 2 * REACH });
}

/** Shields a window when one above it has closed, which is gone before the second of two quick taps. */
export function ClosingShield() {
  const closing = useSyncExternalStore(subscribe, getLastClosing);
  const [closingBefore] = useState(closing);
  return closing === closingBefore ? null : <TapShield key={closing.number} place={closing.place} />;
}

/** Stands last in each window that opens above the app: shields it then, and what lies behind it when it closes. */
export function WindowShield({ isOpen = true }: { isOpen?: boolean }) {
  useEffect(() => (isOpen ? shieldTouch : undefined), [isOpen]);
  return (
    <>
      <TapShield />
      <ClosingShield />
    </>
  );
}
