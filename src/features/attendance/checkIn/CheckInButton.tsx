import { ActivityIndicator, Pressable, StyleSheet } from 'react-native';
import { AppText } from '@/components/AppText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, useTheme } from '@/theme';
import type { SelfCheckInState } from './useSelfCheckIn';

/** The day's next step. To leave, people need not stand at the school any more, but the phone must know where it is. */
export function CheckInButton(props: SelfCheckInState) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const isLocated =
    !props.schoolConfigLoading &&
    !props.schoolConfigError &&
    !props.isResolvingLocation &&
    !props.locationError &&
    props.currentLocation !== null;

  const checkIn = {
    label: 'Check In',
    sendingKey: 'teacher.dashboardAttendance.checkingIn',
    color: colors.success,
    isSending: props.checkInLoading,
    isPossible: isLocated && props.canMarkAttendance,
    onPress: props.onCheckIn,
  };
  const checkOut = {
    label: 'Check Out',
    sendingKey: 'teacher.dashboardAttendance.checkingOut',
    color: '#EF4444',
    isSending: props.checkOutLoading,
    isPossible: isLocated,
    onPress: props.onCheckOut,
  };
  const done = { ...checkOut, label: 'Checked Out', isSending: false, isPossible: false };
  const step = props.checkOutAt ? done : props.checkInAt ? checkOut : checkIn;

  const isDisabled = step.isSending || !step.isPossible;
  return (
    <Pressable
      role="button"
      aria-busy={step.isSending}
      disabled={isDisabled}
      onPress={step.onPress}
      style={({ pressed }) => [
        styles.button,
        { backgroundColor: step.isPossible || step.isSending ? step.color : colors.textTertiary },
        pressed && styles.pressed,
      ]}
    >
      {step.isSending ? <ActivityIndicator size="small" color="#FFFFFF" /> : null}
      <AppText style={styles.label}>{step.isSending ? t(step.sendingKey) : step.label}</AppText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Spacing.sm,
    minHeight: 50,
    padding: Spacing.sm,
    borderRadius: Radius.md,
  },
  pressed: { opacity: 0.8 },
  label: { color: '#FFFFFF', fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.md) },
});
