import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import type { AttendanceLocationView } from './attendanceLocations';

/** `position` counts from 1 and names a place that has no name. */
export function AttendanceLocationRow({ location, position }: { location: AttendanceLocationView; position: number }) {
  const { t } = useAppTranslation();
  const { colors, isDark } = useTheme();
  const styles = createStyles(colors);
  const { name, latitude, longitude, attendance_allow_range: radius, distanceMeters, isWithinRange } = location;
  const text = (key: string, values?: Record<string, unknown>) => t(`teacher.dashboardAttendance.${key}`, values);
  const [green, red] = isDark ? [colors.success, colors.error] : ['#166534', '#991B1B'];
  const distance =
    distanceMeters === null ? text('locationDistancePending') : text('locationDistance', { distance: distanceMeters });

  return (
    <View style={[styles.row, location.isNearest && styles.nearest]}>
      <View style={styles.firstLine}>
        <AppText style={styles.name}>{name ?? text('locationIndex', { index: position })}</AppText>
        {location.isNearest ? <AppText style={styles.badge}>{text('locationNearest')}</AppText> : null}
      </View>
      <AppText style={styles.detail}>
        {text('schoolCoords', { lat: latitude.toFixed(6), lng: longitude.toFixed(6) })}
      </AppText>
      <AppText style={styles.detail}>{`${text('allowedRadius', { radius })} . ${distance}`}</AppText>
      {distanceMeters === null ? null : (
        <AppText style={[styles.verdict, { color: isWithinRange ? green : red }]}>
          {text(isWithinRange ? 'locationWithin' : 'locationOutside')}
        </AppText>
      )}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  row: { gap: 2, padding: 12, borderRadius: Radius.md, borderWidth: 1, borderColor: colors.border },
  nearest: { borderColor: colors.primary, backgroundColor: `${colors.primary}10` },
  firstLine: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: Spacing.sm },
  name: {
    flexShrink: 1,
    color: colors.textPrimary,
    fontFamily: FontFamily.medium,
    fontSize: moderateScale(FontSize.base),
  },
  badge: {
    flexShrink: 0,
    color: colors.primary,
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(FontSize.xs + 1),
    textTransform: 'uppercase',
  },
  detail: { color: colors.textSecondary, fontFamily: FontFamily.regular, fontSize: moderateScale(FontSize.sm) },
  verdict: { fontFamily: FontFamily.medium, fontSize: moderateScale(FontSize.sm) },
}));
