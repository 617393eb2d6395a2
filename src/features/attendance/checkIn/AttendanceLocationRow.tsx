import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, inkOf, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import type { AttendanceLocationView } from './attendanceLocations';

type AttendanceLocationRowProps = {
  location: AttendanceLocationView;
  /** Counts from 1 and names a place that has no name. */
  position: number;
  /** The phone may still say how far away the place is. */
  isDistanceAwaited: boolean;
};

export function AttendanceLocationRow({ location, position, isDistanceAwaited }: AttendanceLocationRowProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { name, latitude, longitude, attendance_allow_range: radius, distanceMeters, isWithinRange } = location;
  const text = (key: string, values?: Record<string, unknown>) => t(`teacher.dashboardAttendance.${key}`, values);
  const awaited = isDistanceAwaited ? text('locationDistancePending') : '';
  const distance = distanceMeters === null ? awaited : text('locationDistance', { distance: distanceMeters });

  return (
    <View style={[styles.row, location.isNearest && styles.nearest]}>
      <View style={styles.firstLine}>
        <AppText look="label" style={styles.name}>
          {name || text('locationIndex', { index: position })}
        </AppText>
        {location.isNearest ? <AppText style={styles.badge}>{text('locationNearest')}</AppText> : null}
      </View>
      <AppText look="detail">{text('schoolCoords', { lat: latitude.toFixed(6), lng: longitude.toFixed(6) })}</AppText>
      <AppText look="detail">{[text('allowedRadius', { radius }), distance].filter(Boolean).join(' . ')}</AppText>
      {distanceMeters === null && !isDistanceAwaited ? null : (
        <AppText look="detail" style={isWithinRange ? styles.within : styles.outside}>
          {/* An empty line until the position is known: the button below must not move. */}
          {distanceMeters === null ? ' ' : text(isWithinRange ? 'locationWithin' : 'locationOutside')}
        </AppText>
      )}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  row: { gap: 2, padding: 10, borderRadius: Radius.md, borderWidth: 1, borderColor: colors.border },
  nearest: { borderColor: colors.primary, backgroundColor: `${colors.primary}10` },
  firstLine: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: Spacing.sm },
  name: { flexShrink: 1 },
  badge: {
    flexShrink: 0,
    color: inkOf(colors.primary, colors),
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(FontSize.xs + 1),
    textTransform: 'uppercase',
  },
  within: { color: inkOf(colors.present, colors), fontFamily: FontFamily.medium },
  outside: { color: inkOf(colors.absent, colors), fontFamily: FontFamily.medium },
}));
