import { useCallback, useState, useSyncExternalStore } from 'react';
import { getAuthToken } from '@/core/account/session';
import { rememberSession } from '@/core/session/rememberSession';
import type { AppRole } from '@/core/session/types';
import { appNotificationBadgeService } from './notificationBadges';
import {
  adminNotificationAPI,
  guardianNotificationAPI,
  staffNotificationAPI,
  teacherNotificationAPI,
} from './notificationClients';
import { useCounting } from './useCounting';

const CLIENTS = {
  guardian: guardianNotificationAPI,
  teacher: teacherNotificationAPI,
  staff: staffNotificationAPI,
  admin: adminNotificationAPI,
};

/** Answers may come in another order than they were asked for. */
const newestCounts = new Map<AppRole, number>();

/** How many notifications a role has not read. */
export function useNotifications(role: AppRole = 'guardian') {
  const unreadCount = useSyncExternalStore(
    useCallback((onChange) => appNotificationBadgeService.onCountChanged(role, onChange), [role]),
    () => appNotificationBadgeService.getCount(role),
  );
  const [isLoading, setIsLoading] = useState(false);

  const count = useCallback(async () => {
    const isSameSession = rememberSession();
    if (!(await getAuthToken())) return;
    const thisCount = (newestCounts.get(role) ?? 0) + 1;
    newestCounts.set(role, thisCount);
    setIsLoading(true);
    try {
      const unread = await CLIENTS[role].getUnreadCount();
      const isNewest = thisCount === newestCounts.get(role);
      if (isNewest && isSameSession()) appNotificationBadgeService.setCount(role, unread);
    } finally {
      setIsLoading(false);
    }
  }, [role]);
  useCounting(`notifications of ${role}`, count);

  // Nobody is told of a count that did not come: the last one stays.
  return { unreadCount, isLoading, error: null as string | null, refetch: () => count().catch(() => undefined) };
}
