import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { StatusPill } from '@/components/StatusPill';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { AttendanceLocationRow } from './AttendanceLocationRow';
import { CheckInButton } from './CheckInButton';
import { toClockTime } from './checkInTimes';
import { LocationSkeleton } from './LocationSkeleton';
import type { SelfCheckInState } from './useSelfCheckIn';

type TeacherAttendanceCardProps = SelfCheckInState & {
  title?: string;
  /** Shown in place of the times with seconds. */
  checkInTimeDisplayOverride?: string | null;
  checkOutTimeDisplayOverride?: string | null;
};

/** What keeps the person from checking in, except being too far away. */
function problemOf({ schoolConfigError, locationError }: SelfCheckInState) {
  if (schoolConfigError) return 'loadSchoolError';
  if (locationError === 'permission_denied') return 'locationPermissionDenied';
  return locationError && 'locationUnavailable';
}

/** Teachers and staff check in and out for the day, with what the phone knows about where they are. */
export function TeacherAttendanceCard(props: TeacherAttendanceCardProps) {
  const { title, checkInTimeDisplayOverride, checkOutTimeDisplayOverride, ...state } = props;
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const text = (key: string, values?: Record<string, unknown>) => t(`teacher.dashboardAttendance.${key}`, values);
  const problem = problemOf(state);
  const { attendanceLocations, currentLocation, canMarkAttendance } = state;
  const isAwaited = state.schoolConfigLoading || state.isResolvingLocation;
  const ownPlace = currentLocation
    ? text('yourLocation', { lat: currentLocation.lat.toFixed(6), lng: currentLocation.lng.toFixed(6) })
    : text('yourLocationPending');

  return (
    <Card style={styles.card}>
      <AppText role="heading" look="heading">
        {title ?? text('cardTitle')}
      </AppText>
      <StatusPill
        label={text(canMarkAttendance ? 'atSchool' : 'notVerified')}
        color={canMarkAttendance ? colors.present : isAwaited ? colors.neutral500 : colors.absent}
        style={styles.verdict}
      />
      {state.schoolConfigError ? null : (
        <View style={styles.locations}>
          <AppText style={styles.listTitle}>{text('locationsTitle')}</AppText>
          {state.schoolConfigLoading ? <LocationSkeleton /> : null}
          {attendanceLocations.map((location, index) => (
            <AttendanceLocationRow key={location.id} location={location} position={index + 1} />
          ))}
        </View>
      )}
      <AppText look="detail">{problem ? text(problem) : ownPlace}</AppText>
      <CheckInButton {...state} />
      <View style={styles.times}>
        {[
          { label: 'Check In', time: checkInTimeDisplayOverride ?? toClockTime(state.checkInAt) },
          { label: 'Check Out', time: checkOutTimeDisplayOverride ?? toClockTime(state.checkOutAt) },
        ].map(({ label, time }) => (
          <View key={label} style={styles.timeBox}>
            <AppText look="detail">{label}</AppText>
            <AppText look="heading">{time ?? '--'}</AppText>
          </View>
        ))}
      </View>
    </Card>
  );
}

const createStyles = styleFactory((colors) => ({
  card: { gap: 12 },
  verdict: { alignSelf: 'flex-start' },
  locations: { gap: Spacing.sm },
  listTitle: {
    color: colors.textSecondary,
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(FontSize.sm),
    textTransform: 'uppercase',
  },
  times: { flexDirection: 'row', gap: 12 },
  timeBox: {
    flex: 1,
    alignItems: 'center',
    gap: 2,
    padding: 12,
    borderRadius: Radius.md,
    borderWidth: 1,
    borderColor: colors.border,
  },
}));
