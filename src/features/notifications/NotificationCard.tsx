import Bell from 'lucide-react-native/icons/bell';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import Clock from 'lucide-react-native/icons/clock';
import GraduationCap from 'lucide-react-native/icons/graduation-cap';
import SquareCheckBig from 'lucide-react-native/icons/square-check-big';
import { memo } from 'react';
import { Pressable, View } from 'react-native';
import { AppText } from '@/components/AppText';
import type { IconDrawing } from '@/components/IconDrawing';
import { dayKey } from '@/dates/calendar';
import { formatDateShort } from '@/dates/writtenDates';
import type { Translate } from '@/i18n/i18n';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { NotificationRecord } from '@/notifications/notificationTypes';
import { useTheme } from '@/theme';
import { type GuardianLook, guardianKindOf } from './guardianKinds';
import { createStyles } from './NotificationCard.styles';
import { notificationAge } from './notificationAge';
import { isUnread } from './useInbox';

const LOOKS: Record<GuardianLook, { Icon: IconDrawing; color: string }> = {
  announcement: { Icon: Bell, color: '#06B6D4' },
  academic: { Icon: GraduationCap, color: '#3B82F6' },
  homework: { Icon: GraduationCap, color: '#3B82F6' },
  exam: { Icon: GraduationCap, color: '#8B5CF6' },
  attendance: { Icon: SquareCheckBig, color: '#10B981' },
  fees: { Icon: Clock, color: '#F59E0B' },
};

const writeDate = (date: Date) => formatDateShort(dayKey(date));

type NotificationCardProps = { notification: NotificationRecord; onPress: (notification: NotificationRecord) => void };

/** A notification for a guardian. */
export const NotificationCard = memo(function NotificationCard({ notification, onPress }: NotificationCardProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { look, open } = guardianKindOf(notification);
  const { Icon, color } = LOOKS[look];
  const isNew = isUnread(notification);
  // Servers write to guardians in English, and the age stands among their words.
  const inEnglish: Translate = (key, values) => t(key, { ...(values as object), lng: 'en' });

  return (
    <Pressable
      role="button"
      onPress={() => onPress(notification)}
      style={({ pressed }) => [styles.card, !isNew && styles.read, pressed && styles.pressed]}
    >
      {isNew && notification.data.priority === 'high' ? <View style={styles.urgentEdge} /> : null}
      <View style={[styles.icon, { backgroundColor: `${color}15` }]}>
        <Icon size={20} color={color} />
      </View>
      <View style={styles.texts}>
        <View style={styles.firstLine}>
          <AppText look="label" style={[styles.title, isNew && styles.newTitle]}>
            {notification.title}
          </AppText>
          <AppText look="detail">{notificationAge(notification.created_at, inEnglish, writeDate)}</AppText>
        </View>
        <AppText look="body" style={styles.message}>
          {notification.message}
        </AppText>
      </View>
      <View style={styles.chevron}>{open ? <ChevronRight size={20} color={colors.textMuted} /> : null}</View>
      {isNew ? <View style={styles.dot} /> : null}
    </Pressable>
  );
});
