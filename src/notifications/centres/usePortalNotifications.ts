import { emitGlobalRefresh } from '@/core/authEvents';
import type { RecordId } from '@/core/types';
import { useOpenRoute } from '@/navigation/menus/useOpenRoute';
import { appNotificationBadgeService } from '../notificationBadges';
import type { NotificationRecord } from '../notificationTypes';
import { useNotifications } from '../useNotifications';
import type { NotificationPortal } from './portals';
import { isUnread, useInbox } from './useInbox';

const LISTED_RECORDS = 50;

export function usePortalNotifications({ role, api, isListed, kindOf, refreshesOthers }: NotificationPortal) {
  const openRoute = useOpenRoute();
  const { notifications, setRead, refresh, ...inbox } = useInbox(
    role,
    () => api.getNotifications(1, LISTED_RECORDS),
    isListed,
  );
  // The server counts more than is listed here, but a count that could not be loaded is 0.
  const counted = useNotifications(role);
  const unreadCount = Math.max(counted.unreadCount, notifications.filter(isUnread).length);
  const refreshCounts = refreshesOthers ? emitGlobalRefresh : counted.refetch;

  const markAsRead = async (id: RecordId) => {
    await api.markAsRead(id);
    setRead([id], true);
    refreshCounts();
  };

  const markAllAsRead = async () => {
    await api.markAllAsRead();
    setRead(
      notifications.map(({ id }) => id),
      true,
    );
    appNotificationBadgeService.setCount(role, 0);
    refreshCounts();
  };

  return {
    ...inbox,
    notifications,
    unreadCount: inbox.status === 'loading' ? 0 : unreadCount,
    refresh: () => Promise.all([refresh(), counted.refetch()]),
    openNotification: (record: NotificationRecord) => {
      // What the server does not accept stays unread.
      if (isUnread(record)) markAsRead(record.id).catch(() => {});
      const destination = kindOf(record.type ?? '')?.open?.(record);
      if (destination) openRoute(...destination);
    },
    markAllAsRead: () => markAllAsRead().catch(() => {}),
  };
}
