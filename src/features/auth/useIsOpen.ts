import { useCallback, useEffect, useRef } from 'react';

/** Tells, whenever it is asked, whether the screen is still there: the phone's own back key works all the time. */
export function useIsOpen(): () => boolean {
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  return useCallback(() => isOpen.current, []);
}
