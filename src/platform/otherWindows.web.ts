import type { OtherWindows } from './otherWindowsType';

export const otherWindows: OtherWindows = {
  onChange(listener) {
    const tell = ({ key, oldValue, newValue }: StorageEvent) => listener(key, oldValue, newValue);
    window.addEventListener('storage', tell);
    return () => window.removeEventListener('storage', tell);
  },
  // Browsers lack it where the app doesn't come over a secure connection.
  takeTurns: async (work) => (navigator.locks ? navigator.locks.request('tavenor', work) : work()),
};
