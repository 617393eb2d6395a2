import { CommonActions, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { noteRead } from '@/notifications/notificationBadges';
import type { NotificationRecord } from '@/notifications/notificationTypes';
import type { NotificationPortal } from './portals';
import { isUnread, useInbox } from './useInbox';

const LISTED_RECORDS = 50;

/** The centre counts by itself: a server's counter may lag behind what has just been read. */
export function usePortalNotifications({ role, api, kindOf, countsApart }: NotificationPortal) {
  const navigation = useNavigation();
  const inbox = useInbox(role, {
    getPage: () => api.getNotifications(1, LISTED_RECORDS),
    getUnreadCount: countsApart ? api.getUnreadCount : undefined,
  });
  const { setRead, setAllRead } = inbox;

  const openNotification = useCallback(
    async (record: NotificationRecord) => {
      const destination = kindOf(record.type)?.open?.(record);
      if (destination) navigation.dispatch(CommonActions.navigate(...destination));
      if (!isUnread(record)) return;
      try {
        await api.markAsRead(record.id);
        setRead([record.id], true);
        noteRead();
      } catch {
        // It stays unread on the screen too.
      }
    },
    [navigation, kindOf, api, setRead],
  );

  const markAllAsRead = async () => {
    try {
      await api.markAllAsRead();
      setAllRead();
      noteRead();
    } catch {
      // They stay unread on the screen too.
    }
  };

  return { inbox, openNotification, markAllAsRead };
}
