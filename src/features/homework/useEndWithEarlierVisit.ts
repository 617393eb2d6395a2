import { useEffect, useRef } from 'react';
import { findOnItsWay } from '@/core/http/deliver';

/**
 * Somebody may leave a form while it is being sent, and come back to it. It ends once the school has what was sent under this
 * key: nobody is to stand before an empty one. The first visit tells what becomes of it.
 */
export function useEndWithEarlierVisit(key: string, end: () => void) {
  const latestEnd = useRef(end);
  latestEnd.current = end;
  useEffect(() => {
    findOnItsWay(key)?.then(
      () => latestEnd.current(),
      () => undefined,
    );
  }, [key]);
}
