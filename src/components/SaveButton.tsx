import { ActivityIndicator, Pressable, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ATTENDANCE_GREEN } from '@/features/attendance/marks';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { AppText } from './AppText';

type SaveButtonProps = { onPress: () => void; loading: boolean; disabled?: boolean };

/** The bar that sends marks. It lies over the end of the screen's list, which leaves room for it. */
export function SaveButton({ onPress, loading, disabled = false }: SaveButtonProps) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const { bottom } = useSafeAreaInsets();
  const isOff = loading || disabled;
  return (
    <View style={[styles.bar, { paddingBottom: Math.max(bottom, Spacing.md) }]}>
      <Pressable
        role="button"
        aria-label={t('screens.submitAttendance')}
        aria-busy={loading}
        disabled={isOff}
        onPress={onPress}
        style={({ pressed }) => [styles.button, isOff && styles.off, pressed && styles.pressed]}
      >
        {loading ? (
          <ActivityIndicator size="small" color="#FFFFFF" />
        ) : (
          <AppText style={styles.label}>{t('screens.submitAttendance')}</AppText>
        )}
      </Pressable>
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  bar: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    paddingTop: 12,
    paddingHorizontal: Spacing.md,
    borderTopWidth: 1,
    borderTopColor: colors.border,
    backgroundColor: colors.backgroundSecondary,
  },
  button: {
    minHeight: moderateScale(50),
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: Spacing.sm,
    paddingHorizontal: Spacing.md,
    borderRadius: Radius.md,
    backgroundColor: ATTENDANCE_GREEN,
  },
  off: { opacity: 0.5 },
  pressed: { opacity: 0.8 },
  label: { color: '#FFFFFF', fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.md), textAlign: 'center' },
}));
