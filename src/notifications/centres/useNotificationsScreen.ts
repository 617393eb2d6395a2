import { useCallback, useEffect } from 'react';
import type { RecordId } from '@/core/types';
import { useOpenRoute } from '@/navigation/menus/useOpenRoute';
import { stripRole } from '../notificationAPI';
import { guardianNotificationAPI } from '../notificationClients';
import type { NotificationRecord } from '../notificationTypes';
import { guardianKindOf } from './guardianKinds';
import { isUnread, useInbox } from './useInbox';

const LISTED_RECORDS = 100;

const getPage = () => guardianNotificationAPI.getNotifications(1, LISTED_RECORDS);
const isForGuardians = ({ role }: NotificationRecord) => role === 'guardian';

/** `pendingReadNotificationId` is that of a push message; the notification may be newer than an open list. */
export function useNotificationsScreen(pendingReadNotificationId?: string) {
  const openRoute = useOpenRoute();
  const inbox = useInbox(pendingReadNotificationId ?? '', getPage, isForGuardians);
  const { notifications, setRead, reload } = inbox;

  const markAsRead = useCallback(
    async (ids: RecordId[], send: () => Promise<unknown>) => {
      setRead(ids, true);
      try {
        await send();
      } catch {
        setRead(ids, false);
        await reload();
      }
    },
    [setRead, reload],
  );
  const markOneAsRead = useCallback(
    (id: RecordId) => markAsRead([id], () => guardianNotificationAPI.markAsRead(stripRole(id))),
    [markAsRead],
  );

  useEffect(() => {
    if (pendingReadNotificationId) void markOneAsRead(pendingReadNotificationId);
  }, [pendingReadNotificationId, markOneAsRead]);

  const unread = notifications.filter(isUnread).map(({ id }) => id);
  return {
    ...inbox,
    unreadCount: inbox.status === 'ready' ? unread.length : 0,
    openNotification: (record: NotificationRecord) => {
      if (isUnread(record)) void markOneAsRead(record.id);
      const destination = guardianKindOf(record).open?.(record);
      if (destination) openRoute(...destination);
    },
    markAllAsRead: () => markAsRead(unread, guardianNotificationAPI.markAllAsRead),
  };
}
