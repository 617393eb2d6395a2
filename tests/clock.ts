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
