import { CommonActions, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { emitGlobalRefresh } from '@/core/session/authEvents';
import { appNotificationBadgeService } from '@/notifications/notificationBadges';
import type { NotificationRecord } from '@/notifications/notificationTypes';
import type { NotificationPortal } from './portals';
import { isUnread, useInbox } from './useInbox';

const LISTED_RECORDS = 50;

/** The centre counts by itself: a server's counter may lag behind what has just been read. */
export function usePortalNotifications({ role, api, isListed, kindOf, refreshesOthers }: NotificationPortal) {
  const navigation = useNavigation();
  const inbox = useInbox(role, {
    getPage: () => api.getNotifications(1, LISTED_RECORDS),
    isListed,
    getUnreadCount: api.getUnreadCount,
  });
  const { setRead, setAllRead } = inbox;

  const showCountOnBells = useCallback(
    (count: number) => {
      appNotificationBadgeService.setCount(role, count);
      if (refreshesOthers) emitGlobalRefresh();
    },
    [role, refreshesOthers],
  );

  const openNotification = useCallback(
    async (record: NotificationRecord) => {
      const destination = kindOf(record.type)?.open?.(record);
      if (destination) navigation.dispatch(CommonActions.navigate(...destination));
      if (!isUnread(record)) return;
      try {
        await api.markAsRead(record.id);
        setRead([record.id], true);
        showCountOnBells(appNotificationBadgeService.getCount(role) - 1);
      } catch {
        // It stays unread on the screen too.
      }
    },
    [navigation, role, kindOf, api, setRead, showCountOnBells],
  );

  const markAllAsRead = async () => {
    try {
      await api.markAllAsRead();
      setAllRead();
      showCountOnBells(0);
    } catch {
      // They stay unread on the screen too.
    }
  };

  return { inbox, openNotification, markAllAsRead };
}
