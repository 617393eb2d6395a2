import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTheme } from '@/theme';
import { AttendanceLocationRow } from './AttendanceLocationRow';
import { CheckInButton } from './CheckInButton';
import { toClockTime } from './checkInTimes';
import { createStyles } from './TeacherAttendanceCard.styles';
import type { SelfCheckInState } from './useSelfCheckIn';

type TeacherAttendanceCardProps = SelfCheckInState & {
  title?: string;
  /** Shown in place of the times with seconds. */
  checkInTimeDisplayOverride?: string | null;
  checkOutTimeDisplayOverride?: string | null;
};

/** What keeps the person from checking in, except being too far away. */
function problemOf({ schoolConfigLoading, schoolConfigError, locationError }: SelfCheckInState) {
  if (schoolConfigLoading) return 'loadingSchool';
  if (schoolConfigError) return 'loadSchoolError';
  if (locationError === 'permission_denied') return 'locationPermissionDenied';
  return locationError && 'locationUnavailable';
}

/** Teachers and staff check in and out for the day, with what the phone knows about where they are. */
export function TeacherAttendanceCard({
  title,
  checkInTimeDisplayOverride,
  checkOutTimeDisplayOverride,
  ...state
}: TeacherAttendanceCardProps) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const text = (key: string, values?: Record<string, unknown>) => t(`teacher.dashboardAttendance.${key}`, values);
  const problem = problemOf(state);
  const { attendanceLocations, currentLocation, canMarkAttendance } = state;

  return (
    <View style={styles.card}>
      <AppText role="heading" style={styles.title}>
        {title ?? text('cardTitle')}
      </AppText>
      {problem ? <AppText style={styles.detail}>{text(problem)}</AppText> : null}
      <AppText style={[styles.chip, canMarkAttendance ? styles.atSchool : styles.notVerified]}>
        {text(canMarkAttendance ? 'atSchool' : 'notVerified')}
      </AppText>
      {attendanceLocations.length > 0 ? (
        <View style={styles.locations}>
          <AppText style={styles.listTitle}>{text('locationsTitle')}</AppText>
          {attendanceLocations.map((location, index) => (
            <AttendanceLocationRow key={location.id} location={location} position={index + 1} />
          ))}
        </View>
      ) : null}
      {currentLocation ? (
        <AppText style={styles.detail}>
          {text('yourLocation', { lat: currentLocation.lat.toFixed(6), lng: currentLocation.lng.toFixed(6) })}
        </AppText>
      ) : state.locationError ? null : (
        <AppText style={styles.detail}>{text('yourLocationPending')}</AppText>
      )}
      <CheckInButton {...state} />
      <View style={styles.times}>
        {[
          { label: 'Check In', time: checkInTimeDisplayOverride ?? toClockTime(state.checkInAt) },
          { label: 'Check Out', time: checkOutTimeDisplayOverride ?? toClockTime(state.checkOutAt) },
        ].map(({ label, time }) => (
          <View key={label} style={styles.timeBox}>
            <AppText style={styles.detail}>{label}</AppText>
            <AppText style={styles.time}>{time ?? '--'}</AppText>
          </View>
        ))}
      </View>
    </View>
  );
}
