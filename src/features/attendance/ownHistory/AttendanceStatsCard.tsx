import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import type { MonthlyAttendanceSummary } from '../attendanceTypes';

/** A month in numbers. The server counts no hours and no annual leave. */
export function AttendanceStatsCard({ summary }: { summary: MonthlyAttendanceSummary }) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const rows: [string, number | string | undefined][] = [
    ['attendance.workingDays', summary.workingDays],
    ['attendance.leaveDays', summary.totalLeave],
    ['attendance.annualLeave', 0],
    ['attendance.daysAbsent', summary.totalAbsent],
    ['attendance.daysPresent', summary.totalPresent],
    ['attendance.totalHours', '--'],
    ['attendance.totalOvertime', '--'],
  ];

  return (
    <View style={styles.card}>
      <View style={styles.percentageBox}>
        <AppText style={styles.percentage}>{`${summary.attendancePercentage ?? ''}%`}</AppText>
        <AppText style={styles.percentageLabel}>{t('attendance.attendanceLabel')}</AppText>
      </View>
      <View style={styles.rows}>
        {rows.map(([labelKey, value]) => (
          <View key={labelKey} style={styles.row} accessible>
            <AppText style={styles.label}>{`${t(labelKey)}:`}</AppText>
            <AppText style={styles.value}>{String(value ?? '')}</AppText>
          </View>
        ))}
      </View>
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  card: {
    flexDirection: 'row',
    gap: Spacing.md,
    padding: Spacing.md,
    borderRadius: Radius.lg,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  },
  percentageBox: {
    flex: 2,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: Spacing.sm,
    borderRadius: Radius.md,
    backgroundColor: colors.listIconTealBg,
  },
  percentage: { color: colors.listIconTeal, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize['2xl']) },
  percentageLabel: {
    color: colors.textSecondary,
    fontFamily: FontFamily.medium,
    fontSize: moderateScale(FontSize.sm),
    textAlign: 'center',
  },
  rows: { flex: 3, gap: moderateScale(6) },
  row: { flexDirection: 'row', gap: Spacing.sm },
  label: {
    flex: 1,
    color: colors.textSecondary,
    fontFamily: FontFamily.regular,
    fontSize: moderateScale(FontSize.base),
  },
  value: { color: colors.textPrimary, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.base) },
}));
