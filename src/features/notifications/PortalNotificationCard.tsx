import ArrowRight from 'lucide-react-native/icons/arrow-right';
import Calendar from 'lucide-react-native/icons/calendar';
import { memo } from 'react';
import { Pressable, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { getLocalizedValue } from '@/i18n/localizedFields';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { NotificationRecord } from '@/notifications/notificationTypes';
import { useTheme } from '@/theme';
import { notificationAge } from './notificationAge';
import { createStyles } from './PortalNotificationCard.styles';
import { getNotificationIcon } from './portalLooks';
import type { NotificationPortal } from './portals';
import { isUnread } from './useInbox';

/** Kept, since phones are slow to make one. */
let writer: Intl.DateTimeFormat | undefined;
const writeDate = (date: Date) => {
  writer ??= new Intl.DateTimeFormat();
  return writer.format(date);
};

type PortalNotificationCardProps = {
  portal: NotificationPortal;
  notification: NotificationRecord;
  onPress: (notification: NotificationRecord) => void;
};

/** A notification for somebody who works at the school. */
export const PortalNotificationCard = memo(function PortalNotificationCard({
  portal,
  notification,
  onPress,
}: PortalNotificationCardProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { look = 'system', open } = portal.kindOf(notification.type) ?? {};
  const { Icon, color, discColor } = getNotificationIcon(look, colors);
  const isNew = isUnread(notification);
  const isRequest = look === 'switch_request' && portal.answersRequests;

  const textOf = (field: 'title' | 'message') =>
    portal.hasMyanmarTexts ? getLocalizedValue(notification, field) : notification[field];
  // What opens nothing can only be read here, so its whole text shows.
  const [titleLines, messageLines] = open ? [1, 2] : [];
  const serverAge = portal.hasServerAges && notification.time_ago;

  return (
    <Pressable
      role="button"
      onPress={() => onPress(notification)}
      style={({ pressed }) => [
        styles.card,
        isNew && styles.newCard,
        isRequest && styles.requestCard,
        pressed && styles.pressed,
      ]}
    >
      <View style={[styles.disc, { backgroundColor: discColor }]}>
        {isRequest ? <Calendar size={24} color={color} /> : <Icon size={24} color={color} />}
      </View>
      <View style={styles.texts}>
        <View style={styles.titleRow}>
          <AppText style={styles.title} numberOfLines={titleLines}>
            {textOf('title')}
          </AppText>
          {isNew ? <View style={styles.dot} /> : null}
        </View>
        <AppText style={styles.message} numberOfLines={messageLines}>
          {textOf('message')}
        </AppText>
        <AppText style={styles.age}>{serverAge || notificationAge(notification.created_at, t, writeDate)}</AppText>
        {isNew && isRequest ? (
          <View style={styles.hint}>
            <AppText style={[styles.hintText, { color }]}>{t('notifications.tapToViewAndRespond')}</AppText>
            {/* A browser would squeeze the drawing itself for a long text. */}
            <View>
              <ArrowRight size={14} color={color} />
            </View>
          </View>
        ) : null}
      </View>
    </Pressable>
  );
});
