import Calendar from 'lucide-react-native/icons/calendar';
import Check from 'lucide-react-native/icons/check';
import Clock from 'lucide-react-native/icons/clock';
import Megaphone from 'lucide-react-native/icons/megaphone';
import Pin from 'lucide-react-native/icons/pin';
import { memo } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { StatusPill } from '@/components/StatusPill';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, inkOf, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { formatDate } from '../announcementDates';
import type { AnnouncementItem } from '../announcementTypes';
import { getCategoryConfig } from '../categories';
import { CardButton } from './CardButton';

export type AnnouncementActions = {
  onPress: (item: AnnouncementItem) => void;
  onMarkAsRead: (item: AnnouncementItem) => void;
  onPinChange: (item: AnnouncementItem, isPinned: boolean) => void;
};

type AnnouncementCardProps = { item: AnnouncementItem; actions: AnnouncementActions };

const PIN_COLOR = '#F59E0B';
const READ_COLOR = '#10B981';

/** An announcement in the list, with its mark and its pin. */
export const AnnouncementCard = memo(function AnnouncementCard({ item, actions }: AnnouncementCardProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { title, description, isRead, isPinned, category, timeAgo } = item;
  const { Icon, label } = category
    ? getCategoryConfig(category)
    : { Icon: Megaphone, label: t('notifications.announcement') };
  const date = category ? formatDate(item.date) : item.date;

  return (
    <Card
      aria-label={`${title} ${t(isRead ? 'announcement.read' : 'announcement.unread')}`}
      onPress={() => actions.onPress(item)}
      style={[styles.card, !isRead && styles.unreadCard]}
    >
      <View style={styles.head}>
        <StatusPill label={label} Icon={Icon} color={item.color} style={styles.kind} />
        {isRead ? null : (
          <CardButton
            label={`${t('announcement.markAsRead')}: ${title}`}
            Icon={Check}
            color={colors.primary}
            onPress={() => actions.onMarkAsRead(item)}
          />
        )}
        <CardButton
          label={`${t(isPinned ? 'announcement.unpin' : 'announcement.pin')}: ${title}`}
          Icon={Pin}
          color={isPinned ? PIN_COLOR : colors.textTertiary}
          isFilled={isPinned}
          onPress={() => actions.onPinChange(item, !isPinned)}
        />
      </View>
      <AppText look="heading" style={!isRead && styles.unreadTitle} numberOfLines={2}>
        {title}
      </AppText>
      {description ? (
        <AppText look="body" numberOfLines={3}>
          {description}
        </AppText>
      ) : null}
      <View style={styles.foot}>
        {date ? (
          <View style={styles.fact}>
            <Calendar size={moderateScale(14)} color={colors.textSecondary} />
            <AppText look="detail">{date}</AppText>
          </View>
        ) : null}
        {isRead ? (
          <View style={styles.fact}>
            <View style={styles.dot} />
            <AppText look="detail" style={{ color: inkOf(READ_COLOR, colors) }}>
              {t('announcement.read')}
            </AppText>
          </View>
        ) : null}
        {timeAgo ? (
          <View style={[styles.fact, styles.age]}>
            <Clock size={moderateScale(14)} color={colors.textSecondary} />
            <AppText look="detail">{timeAgo}</AppText>
          </View>
        ) : null}
      </View>
    </Card>
  );
});

const createStyles = styleFactory((colors) => ({
  card: { gap: Spacing.sm },
  unreadCard: {
    borderColor: colors.isDark ? '#1E3A5F' : '#BFDBFE',
    backgroundColor: colors.isDark ? '#1A2332' : '#F0F9FF',
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: Spacing.sm },
  kind: { flexShrink: 1, marginRight: 'auto' },
  unreadTitle: { fontFamily: FontFamily.bold },
  foot: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: Spacing.md,
    rowGap: Spacing.xs,
    paddingTop: Spacing.sm,
    borderTopWidth: 1,
    borderTopColor: colors.border,
  },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  age: { marginLeft: 'auto' },
  dot: { width: 6, height: 6, borderRadius: Radius.full, backgroundColor: READ_COLOR },
}));
