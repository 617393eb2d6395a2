import type { GestureResponderEvent } from 'react-native';
import { createZoomGestures } from './zoomGestures';

// The phone's drawing thread is not here to move anything.
jest.mock('@/platform/nativeDriver', () => ({ hasNativeDriver: false }));

type Finger = [x: number, y: number];

/** A view of 400 by 800 under somebody's fingers. */
function aView() {
  const { handlers, transform, setViewSize } = createZoomGestures();
  setViewSize({ width: 400, height: 800 });
  const event = (fingers: Finger[]) =>
    ({ nativeEvent: { touches: fingers.map(([pageX, pageY]) => ({ pageX, pageY })) } }) as GestureResponderEvent;

  return {
    touch: (...fingers: Finger[]) => handlers.onResponderStart?.(event(fingers)),
    move: (...fingers: Finger[]) => handlers.onResponderMove?.(event(fingers)),
    lift(...left: Finger[]) {
      handlers.onResponderEnd?.(event(left));
      if (left.length === 0) handlers.onResponderRelease?.(event([]));
    },
    tap() {
      this.touch([200, 400]);
      this.lift();
    },
    pinch(factor: number) {
      this.touch([190, 400]);
      this.touch([190, 400], [210, 400]);
      this.move([200 - 10 * factor, 400], [200 + 10 * factor, 400]);
      this.lift([200 - 10 * factor, 400]);
      this.lift();
    },
    shown: () => Object.assign({}, ...JSON.parse(JSON.stringify(transform))),
  };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it.each([
  [7, 5],
  [3, 3],
  [0.5, 1],
])('comes to rest after a pinch to %s times its size at %s', (factor, scale) => {
  const view = aView();
  view.pinch(factor);
  expect(view.shown()).toEqual({ translateX: 0, translateY: 0, scale });
});

it('follows a finger, but not beyond its edges once it is let go', () => {
  const view = aView();
  view.touch([0, 0]);
  view.move([30, 40]);
  expect(view.shown()).toEqual({ translateX: 30, translateY: 40, scale: 1 });
  view.lift();
  expect(view.shown()).toEqual({ translateX: 0, translateY: 0, scale: 1 });

  view.pinch(3);
  view.touch([0, 0]);
  view.move([1000, 100]);
  view.lift();
  expect(view.shown()).toEqual({ translateX: 400, translateY: 100, scale: 3 });
});

it('enlarges by a double tap and goes back by the next, but not by two slow taps', () => {
  const view = aView();
  const tapTwice = (pause: number) => {
    view.tap();
    jest.advanceTimersByTime(pause);
    view.tap();
    jest.advanceTimersByTime(2000);
    return view.shown().scale;
  };
  expect([tapTwice(400), tapTwice(200), tapTwice(200)]).toEqual([1, 2.5, 1]);
});
