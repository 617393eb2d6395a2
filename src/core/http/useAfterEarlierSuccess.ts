import { useEffect, useRef } from 'react';
import { findOnItsWay } from './deliver';

/**
 * Somebody may leave a form while it is being sent, and come back to it. Nobody is to stand before an empty one once the
 * school has what was sent under this key. The first visit tells what becomes of it.
 */
export function useAfterEarlierSuccess(key: string, goOn: () => void) {
  const latest = useRef(goOn);
  latest.current = goOn;
  useEffect(() => {
    let isOpen = true;
    const tell = () => isOpen && latest.current();
    findOnItsWay(key)?.then(tell, () => undefined);
    return () => {
      isOpen = false;
    };
  }, [key]);
}
