import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';
import { getAuthToken } from '@/core/account/session';
import { onGlobalRefresh, onLogin } from '@/core/session/authEvents';
import { rememberSession } from '@/core/session/rememberSession';
import type { AppRole } from '@/core/session/types';
import { appNotificationBadgeService, onNews } from './notificationBadges';
import {
  adminNotificationAPI,
  guardianNotificationAPI,
  staffNotificationAPI,
  teacherNotificationAPI,
} from './notificationClients';

const CLIENTS = {
  guardian: guardianNotificationAPI,
  teacher: teacherNotificationAPI,
  staff: staffNotificationAPI,
  admin: adminNotificationAPI,
};

/** Answers may come in another order than they were asked for. */
const newestCounts = new Map<AppRole, number>();

/** How many notifications a role has not read. Loads whenever the surrounding screen is looked at. */
export function useNotifications(role: AppRole = 'guardian') {
  const unreadCount = useSyncExternalStore(
    useCallback((onChange) => appNotificationBadgeService.onCountChanged(role, onChange), [role]),
    () => appNotificationBadgeService.getCount(role),
  );
  const [isLoading, setIsLoading] = useState(true);

  const refetch = useCallback(async () => {
    const isSameSession = rememberSession();
    if (await getAuthToken()) {
      setIsLoading(true);
      const thisCount = (newestCounts.get(role) ?? 0) + 1;
      newestCounts.set(role, thisCount);
      // The last count stays where none comes.
      const count = await CLIENTS[role].getUnreadCount().catch(() => undefined);
      const isNewest = thisCount === newestCounts.get(role);
      if (count !== undefined && isNewest && isSameSession()) appNotificationBadgeService.setCount(role, count);
    }
    setIsLoading(false);
  }, [role]);

  useFocusEffect(
    useCallback(() => {
      void refetch();
      const appState = AppState.addEventListener('change', (state) => state === 'active' && void refetch());
      const stop = onNews(() => void refetch());
      return () => {
        appState.remove();
        stop();
      };
    }, [refetch]),
  );
  useEffect(() => {
    const unsubscribe = [onLogin, onGlobalRefresh].map((listen) => listen(() => void refetch()));
    return () => {
      for (const stop of unsubscribe) stop();
    };
  }, [refetch]);

  // Nobody is told of a count that did not come.
  return { unreadCount, isLoading, error: null as string | null, refetch };
}
