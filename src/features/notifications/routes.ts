import { defineRoutes, LIGHT_BLUE } from '@/routing/defineRoutes';
import { NotificationsScreen } from './NotificationsScreen';
import { AdminNotificationScreen, NotificationScreen, StaffNotificationScreen } from './PortalNotificationScreen';

export type NotificationsParams = {
  /** The notification that a push message spoke of. */
  Notifications: { pendingReadNotificationId?: string } | undefined;
  TeacherNotification: undefined;
  StaffNotification: undefined;
  AdminNotification: undefined;
};

/** The list of notifications of each role. */
export const notificationRoutes = defineRoutes<NotificationsParams>({
  Notifications: { getComponent: () => NotificationsScreen, cardColor: LIGHT_BLUE },
  TeacherNotification: { getComponent: () => NotificationScreen, cardColor: LIGHT_BLUE },
  StaffNotification: { getComponent: () => StaffNotificationScreen, cardColor: LIGHT_BLUE },
  AdminNotification: { getComponent: () => AdminNotificationScreen, cardColor: LIGHT_BLUE },
});
