import { act } from '@testing-library/react-native';

const TIMERS = [
  'hrtime',
  'nextTick',
  'performance',
  'queueMicrotask',
  'requestAnimationFrame',
  'cancelAnimationFrame',
  'setImmediate',
  'clearImmediate',
  'setInterval',
  'clearInterval',
  'setTimeout',
  'clearTimeout',
] as const;

/** Sets the date of the app and of the school until `jest.useRealTimers()`; timers run on as ever. */
export const setToday = (now: Date) => jest.useFakeTimers({ now, doNotFake: [...TIMERS] });

/** Lets arrive what is on its way, for where it must change nothing on the screen. */
export const pause = () => act(() => new Promise((resolve) => setTimeout(resolve, 50)));
