import Check from 'lucide-react-native/icons/check';
import { StatusBar, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppText } from '@/components/AppText';
import { BackButton } from '@/components/BackButton';
import { Touchable } from '@/components/Touchable';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { UnreadPill } from './UnreadPill';

type NotificationHeaderProps = { onBackPress: () => void; unreadCount: number; onMarkAllRead: () => void };

export function NotificationHeader({ onBackPress, unreadCount, onMarkAllRead }: NotificationHeaderProps) {
  const { t } = useAppTranslation();
  const { colors, isDark } = useTheme();
  const styles = createStyles(colors);
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingTop: top + Spacing.sm }]}>
      <StatusBar barStyle={isDark ? 'light-content' : 'dark-content'} />
      <BackButton onPress={onBackPress} iconColor={colors.textPrimary} />
      <View style={styles.titleSpace}>
        <AppText role="heading" style={styles.title}>
          {t('notifications.title')}
        </AppText>
        <UnreadPill count={unreadCount} />
      </View>
      {unreadCount > 0 ? (
        <Touchable
          aria-label={t('notifications.markAllRead')}
          hitSlop={4}
          onPress={onMarkAllRead}
          style={styles.button}
        >
          <Check size={22} color={colors.primary} />
        </Touchable>
      ) : null}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.sm,
    paddingHorizontal: Spacing.sm,
    paddingBottom: Spacing.sm,
  },
  titleSpace: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: Spacing.sm },
  title: {
    flexShrink: 1,
    color: colors.textPrimary,
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(FontSize.xl),
  },
  button: {
    width: 40,
    height: 40,
    marginRight: Spacing.sm,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.sm,
    backgroundColor: colors.backgroundTertiary,
  },
}));
