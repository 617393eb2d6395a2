import { type AnnouncementRouteParams, getNotificationContentIds } from '@/notifications/notificationTargets';
import type { NotificationRecord } from '@/notifications/notificationTypes';

export type Destination = [route: keyof ReactNavigation.RootParamList, params?: object];

/** What a notification of some type looks like and where a tap on it leads; without `open` it only informs. */
export type NotificationKind<Look> = { look: Look; open?: (record: NotificationRecord) => Destination };

type AnnounceView = Pick<AnnouncementRouteParams, 'viewMode' | 'activeTab'>;

export const openAnnounceTab =
  (view: AnnounceView, content: 'announcementId' | 'eventId') =>
  (record: NotificationRecord): Destination => {
    const params = {
      ...view,
      [content]: getNotificationContentIds(record.data)[content],
      notificationId: record.id,
      refreshTimestamp: Date.now(),
    };
    return ['MainTabs', { screen: 'Announce', params }];
  };
