import { useEffect, useRef } from 'react';
import { useAskedAt } from '@/core/http/useAskedAt';
import { countSheet } from '@/routing/browserHistory';

/** Closes what lies over a page when somebody asks for that page, or goes back in a browser: they want to see it. */
export function useGiveWay(isOpen: boolean, onClose: () => void) {
  const askedAt = useAskedAt();
  const openedAt = useRef(askedAt);
  useEffect(() => {
    if (isOpen && openedAt.current !== askedAt) onClose();
    openedAt.current = askedAt;
  }, [askedAt, isOpen, onClose]);
  useEffect(() => (isOpen ? countSheet() : undefined), [isOpen]);
}
