import X from 'lucide-react-native/icons/x';
import { Pressable, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';

type DetailHeaderProps = { title?: string; onClose: () => void };

export function DetailHeader({ title, onClose }: DetailHeaderProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <View style={styles.header}>
      <AppText role="heading" look="heading" style={styles.title} numberOfLines={2}>
        {title || t('homework.detail.title')}
      </AppText>
      <Pressable
        role="button"
        aria-label={t('common.close')}
        hitSlop={6}
        onPress={onClose}
        style={({ pressed }) => [styles.close, pressed && styles.pressed]}
      >
        <X size={moderateScale(18)} color={colors.textSecondary} />
      </Pressable>
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: Spacing.md,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
  },
  title: { flex: 1, fontSize: moderateScale(FontSize.lg) },
  close: {
    width: moderateScale(36),
    height: moderateScale(36),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    backgroundColor: colors.backgroundTertiary,
  },
  pressed: { opacity: 0.6 },
}));
