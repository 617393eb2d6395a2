import { act, screen } from '@testing-library/react-native';

/** Puts a finger on the first thing on the screen that follows fingers, moves it so far in that time, and lifts it. */
export function drag({ x = 0, y = 0, ms = 1000 }: { x?: number; y?: number; ms?: number }) {
  const { props } = screen.UNSAFE_root.find(
    ({ type, props }) => typeof type === 'string' && !!props.onMoveShouldSetResponder && !!props.onResponderMove,
  );
  const touch = {
    touchActive: true,
    previousPageX: 0,
    previousPageY: 0,
    previousTimeStamp: 0,
    currentPageX: x,
    currentPageY: y,
    currentTimeStamp: ms,
  };
  const event = {
    touchHistory: {
      numberActiveTouches: 1,
      indexOfSingleActiveTouch: 0,
      mostRecentTimeStamp: ms,
      touchBank: [touch],
    },
  };
  act(() => {
    props.onResponderGrant(event);
    props.onResponderMove(event);
    props.onResponderRelease(event);
  });
}
