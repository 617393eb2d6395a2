import { useEffect, useState } from 'react';
import type { SimpleEventEmitter } from '../session/authEvents';

const NEXT_TRY_MS = 1000;

/**
 * For lists that the user's own sending changes, perhaps from another screen and after a while. Give `reloading` to the
 * load and put `upToDate` around its request: it loads quietly until a load has worked that began after the sending.
 */
export function useLoadAfterSending(events: SimpleEventEmitter<'sent'>) {
  const [sentCount, setSentCount] = useState(0);
  const [loadedCount, setLoadedCount] = useState(0);
  useEffect(() => {
    const note = () => setSentCount((count) => count + 1);
    events.on('sent', note);
    return () => events.off('sent', note);
  }, [events]);

  const upToDate = async <Data>(request: Promise<Data>): Promise<Data> => {
    const data = await request;
    setLoadedCount(sentCount);
    return data;
  };
  return {
    reloading: sentCount > loadedCount ? { refreshesOnReturn: true, refreshEveryMs: NEXT_TRY_MS } : {},
    upToDate,
  };
}
