import X from 'lucide-react-native/icons/x';
import { Pressable } from 'react-native';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Radius, styleFactory, useTheme } from '@/theme';

/** Closes a sheet, from its head. */
export function CloseButton({ onPress }: { onPress: () => void }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <Pressable
      role="button"
      aria-label={t('common.close')}
      onPress={onPress}
      hitSlop={4}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <X size={moderateScale(20)} color={colors.textSecondary} />
    </Pressable>
  );
}

const createStyles = styleFactory((colors) => ({
  button: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    backgroundColor: colors.backgroundTertiary,
  },
  pressed: { opacity: 0.6 },
}));
