import { useState } from 'react';
import { useIsOnItsWay } from '@/core/http/deliver';
import type { LoadOptions } from '@/core/http/useKeyedLoad';
import { useLoadAfterSending } from '@/core/http/useLoadAfterSending';

/** For the load that a form is filled in by, as its options. */
export function useLoadForForm(place: string): LoadOptions {
  // What an earlier visit sends stands empty in a form from before. It must not stay should the next load fail.
  const [givesOnlyNewest] = useState(useIsOnItsWay(place));
  return { givesOnlyNewest, getsOld: false, ...useLoadAfterSending(place) };
}
