import type { OtherWindows } from './otherWindowsType';

/** On a phone the app has one window. */
export const otherWindows: OtherWindows = {
  onChange: () => () => {},
  takeTurns: (_name, work) => work(),
  workAlone: (_name, work) => work(),
};
