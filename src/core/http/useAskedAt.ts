import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useRef } from 'react';

/** When somebody last asked for this page although it was open, as a tap on a notification does (`returnToOpenRoute`). */
export function useAskedAt(): unknown {
  const params: { refreshTimestamp?: unknown } | undefined = useContext(NavigationRouteContext)?.params;
  const askedAt = useRef<unknown>(undefined);
  // Who comes back to the page, as by the tab bar, takes the time away.
  askedAt.current = params?.refreshTimestamp ?? askedAt.current;
  return askedAt.current;
}
