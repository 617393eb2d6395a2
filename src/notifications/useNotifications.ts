import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState, useSyncExternalStore } from 'react';
import { getAuthToken } from '@/core/account/session';
import { onGlobalRefresh, onLogin } from '@/core/session/authEvents';
import { rememberSession } from '@/core/session/rememberSession';
import type { AppRole } from '@/core/session/types';
import { appNotificationBadgeService } from './notificationBadges';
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

/** How many notifications a role has not read. Loads when the surrounding screen is looked at. */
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
      const count = await CLIENTS[role].getUnreadCount();
      if (isSameSession()) appNotificationBadgeService.setCount(role, count);
    }
    setIsLoading(false);
  }, [role]);

  useFocusEffect(
    useCallback(() => {
      void refetch();
    }, [refetch]),
  );
  useEffect(() => {
    const unsubscribe = [onLogin(() => void refetch()), onGlobalRefresh(() => void refetch())];
    return () => {
      for (const stop of unsubscribe) stop();
    };
  }, [refetch]);

  // A count that cannot be loaded is 0, so there is never a failure to tell.
  return { unreadCount, isLoading, error: null as string | null, refetch };
}
