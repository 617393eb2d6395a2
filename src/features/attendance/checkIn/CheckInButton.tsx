import { Button } from '@/components/Button';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTheme } from '@/theme';
import type { SelfCheckInState } from './useSelfCheckIn';

/** The day's next step. To leave, people need not stand at the school any more, but the phone must know where it is. */
export function CheckInButton(props: SelfCheckInState) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const { checkInAt, checkOutAt, isSending } = props;
  const isLocated =
    !props.schoolConfigLoading &&
    !props.schoolConfigError &&
    !props.isResolvingLocation &&
    !props.locationError &&
    props.currentLocation !== null;

  if (checkOutAt) return <Button label="Checked Out" onPress={props.onCheckOut} disabled />;
  return checkInAt ? (
    <Button
      label={isSending ? t('teacher.dashboardAttendance.checkingOut') : 'Check Out'}
      color={colors.absent}
      isBusy={isSending}
      disabled={!isLocated}
      onPress={props.onCheckOut}
    />
  ) : (
    <Button
      label={isSending ? t('teacher.dashboardAttendance.checkingIn') : 'Check In'}
      color={colors.present}
      isBusy={isSending}
      disabled={!isLocated || !props.canMarkAttendance}
      onPress={props.onCheckIn}
    />
  );
}
