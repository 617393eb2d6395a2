import { View } from 'react-native';
import type { ScreenProps } from '@/routing/defineRoutes';
import { styleFactory, useTheme } from '@/theme';
import { InboxList } from './InboxList';
import { NotificationCard } from './NotificationCard';
import { NotificationHeader } from './NotificationHeader';
import type { NotificationsParams } from './routes';
import { useNotificationsScreen } from './useNotificationsScreen';

/** The notifications of a guardian. */
export function NotificationsScreen({ navigation, route }: ScreenProps<NotificationsParams, 'Notifications'>) {
  const styles = createStyles(useTheme().colors);
  const { inbox, unreadCount, openNotification, markAllAsRead } = useNotificationsScreen(
    route.params?.pendingReadNotificationId,
  );
  return (
    <View style={styles.screen}>
      <NotificationHeader onBackPress={navigation.goBack} unreadCount={unreadCount} onMarkAllRead={markAllAsRead} />
      <InboxList
        inbox={inbox}
        sections={[{ data: inbox.notifications }]}
        renderItem={({ item }) => <NotificationCard notification={item} onPress={openNotification} />}
        emptyTitle="No Notifications"
        emptyText="You're all caught up! Check back later for new updates."
      />
    </View>
  );
}

const createStyles = styleFactory((colors) => ({ screen: { flex: 1, backgroundColor: colors.background } }));
