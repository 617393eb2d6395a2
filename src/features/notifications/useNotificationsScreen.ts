import { CommonActions, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import { stripRole } from '@/notifications/notificationAPI';
import { noteRead } from '@/notifications/notificationBadges';
import { guardianNotificationAPI } from '@/notifications/notificationClients';
import type { NotificationRecord } from '@/notifications/notificationTypes';
import { guardianKindOf } from './guardianKinds';
import { isUnread, useInbox } from './useInbox';

const LISTED_RECORDS = 100;

const SOURCE = { getPage: () => guardianNotificationAPI.getNotifications(1, LISTED_RECORDS) };

export function useNotificationsScreen(pendingReadNotificationId?: string) {
  const navigation = useNavigation();
  const inbox = useInbox('guardian', SOURCE);
  const { notifications, status, unreadCount, setRead, refresh, reload } = inbox;

  const showAsRead = useCallback(
    async (ids: RecordId[], tellServer: () => Promise<unknown>) => {
      setRead(ids, true);
      try {
        await tellServer();
        noteRead();
        // The list may have come meanwhile, from before the server knew.
        setRead(ids, true);
      } catch {
        setRead(ids, false);
        await refresh();
      }
    },
    [setRead, refresh],
  );
  const markAsRead = useCallback(
    (id: RecordId) => showAsRead([id], () => guardianNotificationAPI.markAsRead(stripRole(id))),
    [showAsRead],
  );

  const isPendingListed = notifications.some(({ id }) => isSameId(id, pendingReadNotificationId));
  useEffect(() => {
    if (isPendingListed && pendingReadNotificationId) void markAsRead(pendingReadNotificationId);
  }, [isPendingListed, pendingReadNotificationId, markAsRead]);

  const openNotification = useCallback(
    (record: NotificationRecord) => {
      if (isUnread(record)) void markAsRead(record.id);
      const destination = guardianKindOf(record).open?.(record);
      if (destination) navigation.dispatch(CommonActions.navigate(...destination));
    },
    [navigation, markAsRead],
  );

  return {
    // The list gives way to the spinner while it is pulled down.
    inbox: { ...inbox, refresh: reload },
    unreadCount: status === 'ready' ? unreadCount : 0,
    openNotification,
    markAllAsRead: () =>
      showAsRead(
        notifications.filter(isUnread).map(({ id }) => id),
        guardianNotificationAPI.markAllAsRead,
      ),
  };
}
