import { useNavigation } from '@react-navigation/native';
import Bell from 'lucide-react-native/icons/bell';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import type { AppRole } from '@/core/session/types';
import { NOTIFICATION_CENTRES } from '@/notifications/notificationTargets';
import { useNotifications } from '@/notifications/useNotifications';
import { CommonColors, FontFamily } from '@/theme';
import { badgeText } from './Badge';
import { HeaderButton } from './HeaderButton';

type HeaderNotificationBellProps = {
  /** Whose notifications are counted and opened. */
  role: AppRole;
  size?: number;
  iconColor?: string;
  outerStyle?: StyleProp<ViewStyle>;
  /** Instead of opening the role's notifications. */
  onPress?: () => void;
};

export function HeaderNotificationBell({
  role,
  size = 20,
  iconColor = '#FFFFFF',
  outerStyle,
  onPress,
}: HeaderNotificationBellProps) {
  const navigation = useNavigation();
  const { unreadCount } = useNotifications(role);
  return (
    <HeaderButton
      label="Notifications"
      hint={unreadCount > 0 ? `${unreadCount} unread notifications` : 'View notifications'}
      onPress={onPress ?? (() => navigation.navigate(NOTIFICATION_CENTRES[role]))}
      style={[styles.button, outerStyle]}
    >
      <Bell size={size} color={iconColor} />
      {unreadCount > 0 ? (
        <View style={styles.badge}>
          <Text style={styles.count} numberOfLines={1} maxFontSizeMultiplier={1.3}>
            {badgeText(unreadCount)}
          </Text>
        </View>
      ) : null}
    </HeaderButton>
  );
}

const styles = StyleSheet.create({
  // The badge stands out over the button's edge and its neighbours.
  button: { zIndex: 1, overflow: 'visible' },
  badge: {
    position: 'absolute',
    top: -4,
    right: -4,
    minWidth: 18,
    height: 18,
    paddingHorizontal: 4,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.error,
  },
  count: { fontFamily: FontFamily.bold, fontSize: 10, color: '#FFFFFF' },
});
