import { ActivityIndicator, Pressable, StyleSheet } from 'react-native';
import { AppText } from '@/components/AppText';
import { AuthColors, FontFamily, FontSize, FontWeight, moderateScale, Radius } from '@/theme';
import { DARK_BLUE, TOUCH_SIZE } from './authLook';
import { authText } from './authText';

type AuthButtonProps = { label: string; isLoading: boolean; onPress: () => void };

export const AuthButton = ({ label, isLoading, onPress }: AuthButtonProps) => (
  <Pressable
    role="button"
    aria-label={label}
    aria-busy={isLoading}
    disabled={isLoading}
    onPress={onPress}
    style={({ pressed }) => [styles.button, (pressed || isLoading) && styles.dimmed]}
  >
    {isLoading ? (
      <ActivityIndicator size="small" color={AuthColors.primaryButtonText} />
    ) : (
      <AppText style={[authText.label, styles.label]}>{label}</AppText>
    )}
  </Pressable>
);

const styles = StyleSheet.create({
  button: {
    minHeight: TOUCH_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: moderateScale(6),
    paddingHorizontal: moderateScale(12),
    borderRadius: Radius.md,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.6)',
    backgroundColor: AuthColors.primaryButton,
    shadowColor: DARK_BLUE,
    shadowOffset: { width: 0, height: 6 },
    shadowOpacity: 0.45,
    shadowRadius: 14,
    elevation: 6,
  },
  dimmed: { opacity: 0.7 },
  label: {
    color: AuthColors.primaryButtonText,
    fontFamily: FontFamily.robotoCondensed.bold,
    fontWeight: FontWeight.bold,
    fontSize: moderateScale(FontSize.md),
    letterSpacing: 1.5,
    textAlign: 'center',
  },
});
