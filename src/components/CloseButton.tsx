import X from 'lucide-react-native/icons/x';
import { Pressable } from 'react-native';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Radius, styleFactory, useTheme } from '@/theme';

/** The round button at the top of a sheet. */
export function CloseButton({ onPress }: { onPress: () => void }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <Pressable
      role="button"
      aria-label={t('common.close')}
      hitSlop={6}
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <X size={moderateScale(18)} color={colors.textSecondary} />
    </Pressable>
  );
}

const createStyles = styleFactory((colors) => ({
  button: {
    alignSelf: 'flex-start',
    width: moderateScale(36),
    height: moderateScale(36),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    backgroundColor: colors.backgroundTertiary,
  },
  pressed: { opacity: 0.6 },
}));
