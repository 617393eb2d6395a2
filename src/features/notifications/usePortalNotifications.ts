import { CommonActions, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { emitGlobalRefresh } from '@/core/session/authEvents';
import { appNotificationBadgeService } from '@/notifications/notificationBadges';
import type { NotificationRecord } from '@/notifications/notificationTypes';
import { useNotifications } from '@/notifications/useNotifications';
import type { NotificationPortal } from './portals';
import { isUnread, useInbox } from './useInbox';

const LISTED_RECORDS = 50;

export function usePortalNotifications({ role, api, isListed, kindOf, refreshesOthers }: NotificationPortal) {
  const navigation = useNavigation();
  const inbox = useInbox(role, () => api.getNotifications(1, LISTED_RECORDS), isListed);
  const { notifications, setRead } = inbox;
  const counted = useNotifications(role);
  const refreshCounts = refreshesOthers ? emitGlobalRefresh : counted.refetch;

  const openNotification = useCallback(
    async (record: NotificationRecord) => {
      const destination = kindOf(record.type ?? '')?.open?.(record);
      if (destination) navigation.dispatch(CommonActions.navigate(...destination));
      if (!isUnread(record)) return;
      try {
        await api.markAsRead(record.id);
        setRead([record.id], true);
        appNotificationBadgeService.setCount(role, appNotificationBadgeService.getCount(role) - 1);
        void refreshCounts();
      } catch {
        // It stays unread on the screen too.
      }
    },
    [navigation, role, kindOf, api, setRead, refreshCounts],
  );

  const markAllAsRead = async () => {
    try {
      await api.markAllAsRead();
      setRead(
        notifications.map(({ id }) => id),
        true,
      );
      appNotificationBadgeService.setCount(role, 0);
      void refreshCounts();
    } catch {
      // They stay unread on the screen too.
    }
  };

  const refresh = async () => {
    await Promise.all([inbox.refresh(), counted.refetch()]);
  };

  // The server may count more than is listed here; a count that could not be loaded is 0.
  const unreadCount = Math.max(counted.unreadCount, notifications.filter(isUnread).length);
  return {
    inbox: { ...inbox, refresh },
    unreadCount: inbox.hasLoaded ? unreadCount : 0,
    openNotification,
    markAllAsRead,
  };
}
