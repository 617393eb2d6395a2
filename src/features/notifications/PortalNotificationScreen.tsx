import Check from 'lucide-react-native/icons/check';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Screen } from '@/components/Screen';
import { StackHeaderBar } from '@/components/StackHeaderBar';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Spacing, styleFactory, useTheme } from '@/theme';
import { InboxList } from './InboxList';
import { PortalNotificationCard } from './PortalNotificationCard';
import { type NotificationPortal, PORTALS } from './portals';
import { UnreadPill } from './UnreadPill';
import { isUnread } from './useInbox';
import { usePortalNotifications } from './usePortalNotifications';

function PortalNotificationScreen({ portal }: { portal: NotificationPortal }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { inbox, openNotification, markAllAsRead } = usePortalNotifications(portal);
  const { notifications, unreadCount } = inbox;
  const read = notifications.filter((record) => !isUnread(record));

  return (
    <Screen>
      <StackHeaderBar
        colors={[portal.barColor ?? colors.primary]}
        rightIcon={Check}
        rightLabel={t('notifications.markAllRead')}
        onRightPress={unreadCount > 0 ? markAllAsRead : undefined}
        title={
          <View style={styles.titleRow}>
            <AppText role="heading" style={styles.title}>
              {t('notifications.title')}
            </AppText>
            <UnreadPill count={unreadCount} />
          </View>
        }
      />
      <InboxList
        inbox={inbox}
        sections={[
          ...(unreadCount > 0
            ? [{ title: t('notifications.new'), unreadCount, data: notifications.filter(isUnread) }]
            : []),
          ...(read.length > 0 ? [{ title: t('notifications.earlier'), data: read }] : []),
        ]}
        renderItem={({ item }) => (
          <PortalNotificationCard portal={portal} notification={item} onPress={openNotification} />
        )}
        emptyTitle={t('notifications.noNotifications')}
        emptyText={t('notifications.noNotificationsDesc')}
        color={portal.spinnerColor}
      />
    </Screen>
  );
}

export const NotificationScreen = () => <PortalNotificationScreen portal={PORTALS.teacher} />;
export const StaffNotificationScreen = () => <PortalNotificationScreen portal={PORTALS.staff} />;
export const AdminNotificationScreen = () => <PortalNotificationScreen portal={PORTALS.admin} />;

const createStyles = styleFactory(() => ({
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: Spacing.sm },
  title: { flexShrink: 1, color: '#FFFFFF', fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.lg) },
}));
