import { NavigationRouteContext } from '@react-navigation/native';
import { useContext } from 'react';

/** When somebody last asked for this page although it was open, as a tap on a notification does (`returnToOpenRoute`). */
export function useAskedAt(): unknown {
  const params: { refreshTimestamp?: unknown } | undefined = useContext(NavigationRouteContext)?.params;
  return params?.refreshTimestamp;
}
