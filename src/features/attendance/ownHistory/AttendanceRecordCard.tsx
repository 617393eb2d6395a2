import Check from 'lucide-react-native/icons/check';
import Clock from 'lucide-react-native/icons/clock';
import X from 'lucide-react-native/icons/x';
import { memo } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import type { IconDrawing } from '@/components/IconDrawing';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import {
  FontFamily,
  FontSize,
  moderateScale,
  Radius,
  Spacing,
  styleFactory,
  type ThemeColors,
  useTheme,
} from '@/theme';
import type { DailyAttendanceRecord } from '../attendanceTypes';

type StatusLook = { labelKey?: string; color: string; Icon?: IconDrawing };

function lookOf(status: string | undefined, colors: ThemeColors): StatusLook {
  switch (status) {
    case 'present':
      return { labelKey: 'common.present', color: colors.success, Icon: Check };
    case 'absent':
      return { labelKey: 'common.absent', color: colors.error, Icon: X };
    case 'leave':
      return { labelKey: 'common.leave', color: colors.warning, Icon: Clock };
    case 'late':
      return { labelKey: 'common.late', color: '#F59E0B', Icon: Clock };
    default:
      return { color: colors.textSecondary };
  }
}

/** One day of a person's own attendance. */
export const AttendanceRecordCard = memo(function AttendanceRecordCard({ record }: { record: DailyAttendanceRecord }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { labelKey, color, Icon } = lookOf(record.status, colors);

  const renderTime = (labelKey: string, time: string | undefined) => (
    <View style={styles.time}>
      <Clock size={moderateScale(14)} color={colors.textTertiary} />
      <AppText style={styles.timeText}>{`${t(labelKey)}: ${time || '--:--'}`}</AppText>
    </View>
  );

  return (
    <View style={styles.card}>
      <View style={styles.top}>
        <View style={styles.day}>
          <AppText style={styles.date}>{record.date}</AppText>
          <AppText style={styles.dayName}>{record.dayName}</AppText>
        </View>
        <View style={[styles.badge, { backgroundColor: `${color}15` }]}>
          {Icon ? <Icon size={moderateScale(14)} color={color} /> : null}
          <AppText style={[styles.badgeText, { color }]}>{labelKey ? t(labelKey) : record.status}</AppText>
        </View>
      </View>
      <View style={styles.divider} />
      <View style={styles.times}>
        {renderTime('attendance.in', record.checkInTime)}
        {renderTime('attendance.out', record.checkOutTime)}
      </View>
    </View>
  );
});

const createStyles = styleFactory((colors) => ({
  card: {
    padding: moderateScale(14),
    borderRadius: Radius.md,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: Spacing.sm },
  day: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: Spacing.sm },
  date: { color: colors.textPrimary, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.base) },
  dayName: { color: colors.textSecondary, fontFamily: FontFamily.regular, fontSize: moderateScale(FontSize.sm) },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: Radius.full,
  },
  badgeText: { fontFamily: FontFamily.medium, fontSize: moderateScale(FontSize.sm) },
  divider: { height: 1, marginVertical: moderateScale(10), backgroundColor: colors.border },
  times: { flexDirection: 'row', flexWrap: 'wrap', columnGap: Spacing.lg, rowGap: 4 },
  time: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  timeText: { color: colors.textSecondary, fontFamily: FontFamily.regular, fontSize: moderateScale(FontSize.sm) },
}));
