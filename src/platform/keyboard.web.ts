import { useSyncExternalStore } from 'react';

const subscribe = (onChange: () => void) => {
  window.visualViewport?.addEventListener('resize', onChange);
  return () => window.visualViewport?.removeEventListener('resize', onChange);
};

/** A browser only says how much of the window it leaves; enlarging the page leaves less too. */
const readHeight = () => {
  const { height = window.innerHeight, scale = 1 } = window.visualViewport ?? {};
  return Math.max(0, Math.round(window.innerHeight - height * scale));
};

export const useKeyboardHeight = (): number => useSyncExternalStore(subscribe, readHeight, () => 0);
