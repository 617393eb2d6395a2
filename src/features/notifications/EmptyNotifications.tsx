import Bell from 'lucide-react-native/icons/bell';
import TriangleAlert from 'lucide-react-native/icons/triangle-alert';
import { Pressable, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';

type EmptyNotificationsProps = {
  title: string;
  text: string;
  /** Why the notifications could not be loaded, perhaps "". */
  failure?: string;
  onRetry: () => void;
};

/** Stands where the notifications would be. */
export function EmptyNotifications({ title, text, failure, onRetry }: EmptyNotificationsProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const hasFailed = failure !== undefined;
  const Icon = hasFailed ? TriangleAlert : Bell;
  return (
    <View style={styles.column}>
      <View style={styles.disc}>
        <Icon size={48} color={colors.textMuted} />
      </View>
      <AppText style={styles.title}>{hasFailed ? t('notifications.loadFailed') : title}</AppText>
      <AppText style={styles.text}>{failure ?? text}</AppText>
      {hasFailed ? (
        <Pressable
          role="button"
          aria-label={t('common.retry')}
          onPress={onRetry}
          style={({ pressed }) => [styles.button, pressed && styles.pressed]}
        >
          <AppText style={styles.buttonText}>{t('common.retry')}</AppText>
        </Pressable>
      ) : null}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  column: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: Spacing.sm, padding: Spacing.xl },
  disc: {
    width: 100,
    height: 100,
    marginBottom: Spacing.sm,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    backgroundColor: colors.backgroundTertiary,
  },
  title: {
    color: colors.textPrimary,
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(FontSize.lg),
    textAlign: 'center',
  },
  text: {
    color: colors.textSecondary,
    fontFamily: FontFamily.regular,
    fontSize: moderateScale(FontSize.base),
    textAlign: 'center',
  },
  button: {
    marginTop: Spacing.sm,
    paddingVertical: 12,
    paddingHorizontal: Spacing.lg,
    borderRadius: Radius.full,
    backgroundColor: colors.primaryDark,
  },
  pressed: { opacity: 0.7 },
  buttonText: { color: '#FFFFFF', fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.base) },
}));
