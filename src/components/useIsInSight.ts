import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useSyncExternalStore } from 'react';

/** Whether no other screen lies over this one. What belongs to no screen is always in sight. */
export function useIsInSight() {
  const navigation = useContext(NavigationContext);
  const subscribe = useCallback(
    (onChange: () => void) => {
      const stops = [navigation?.addListener('focus', onChange), navigation?.addListener('blur', onChange)];
      return () => {
        for (const stop of stops) stop?.();
      };
    },
    [navigation],
  );
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
}
