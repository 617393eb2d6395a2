import { Screen } from '@/components/Screen';
import type { ScreenProps } from '@/routing/defineRoutes';
import { InboxList } from './InboxList';
import { NotificationCard } from './NotificationCard';
import { NotificationHeader } from './NotificationHeader';
import type { NotificationsParams } from './routes';
import { useNotificationsScreen } from './useNotificationsScreen';

/** The notifications of a guardian. */
export function NotificationsScreen({ navigation, route }: ScreenProps<NotificationsParams, 'Notifications'>) {
  const { inbox, unreadCount, openNotification, markAllAsRead } = useNotificationsScreen(
    route.params?.pendingReadNotificationId,
  );
  return (
    <Screen>
      <NotificationHeader onBackPress={navigation.goBack} unreadCount={unreadCount} onMarkAllRead={markAllAsRead} />
      <InboxList
        inbox={inbox}
        sections={[{ data: inbox.notifications }]}
        renderItem={({ item }) => <NotificationCard notification={item} onPress={openNotification} />}
        emptyTitle="No Notifications"
        emptyText="You're all caught up! Check back later for new updates."
      />
    </Screen>
  );
}
