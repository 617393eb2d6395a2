import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { StatusPill } from '@/components/StatusPill';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Spacing, styleFactory, useTheme } from '@/theme';
import { AttendanceLocationRow } from './AttendanceLocationRow';
import { LocationSkeleton } from './LocationSkeleton';
import type { SelfCheckInState } from './useSelfCheckIn';

/** What keeps the person from checking in, except being too far away. */
function problemOf({ schoolConfigError, locationError }: SelfCheckInState) {
  if (schoolConfigError) return 'loadSchoolError';
  if (locationError === 'permission_denied') return 'locationPermissionDenied';
  return locationError && 'locationUnavailable';
}

/** Where the person is and where the school is: what allows a check-in. */
export function Whereabouts(state: SelfCheckInState) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const text = (key: string, values?: Record<string, unknown>) => t(`teacher.dashboardAttendance.${key}`, values);
  const problem = problemOf(state);
  const { attendanceLocations, currentLocation, canMarkAttendance } = state;
  const isAwaited = state.schoolConfigLoading || state.isResolvingLocation;
  const isDistanceAwaited = state.locationError !== 'permission_denied';
  const ownPlace = currentLocation
    ? text('yourLocation', { lat: currentLocation.lat.toFixed(6), lng: currentLocation.lng.toFixed(6) })
    : text('yourLocationPending');

  return (
    <>
      <StatusPill
        label={text(canMarkAttendance ? 'atSchool' : 'notVerified')}
        color={canMarkAttendance ? colors.present : isAwaited ? colors.neutral500 : colors.absent}
        style={styles.verdict}
      />
      {state.schoolConfigError ? null : (
        <View style={styles.locations}>
          <AppText style={styles.listTitle}>{text('locationsTitle')}</AppText>
          {state.schoolConfigLoading ? <LocationSkeleton isDistanceAwaited={isDistanceAwaited} /> : null}
          {attendanceLocations.map((location, index) => (
            <AttendanceLocationRow
              key={location.id}
              location={location}
              position={index + 1}
              isDistanceAwaited={isDistanceAwaited}
            />
          ))}
        </View>
      )}
      <AppText look="detail">{problem ? text(problem) : ownPlace}</AppText>
    </>
  );
}

const createStyles = styleFactory((colors) => ({
  verdict: { alignSelf: 'flex-start' },
  locations: { gap: Spacing.sm },
  listTitle: {
    color: colors.textSecondary,
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(FontSize.sm),
    textTransform: 'uppercase',
  },
}));
