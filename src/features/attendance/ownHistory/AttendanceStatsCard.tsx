import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, inkOf, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import type { MonthlyAttendanceSummary } from '../attendanceTypes';
import { orDashes } from '../figures';

/** A month in numbers. The server counts no hours and no annual leave. */
export function AttendanceStatsCard({ summary }: { summary: MonthlyAttendanceSummary }) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const rows: [string, number | undefined][] = [
    ['attendance.workingDays', summary.workingDays],
    ['attendance.leaveDays', summary.totalLeave],
    ['attendance.annualLeave', undefined],
    ['attendance.daysAbsent', summary.totalAbsent],
    ['attendance.daysPresent', summary.totalPresent],
    ['attendance.totalHours', undefined],
    ['attendance.totalOvertime', undefined],
  ];

  return (
    <Card style={styles.card}>
      <View style={styles.percentageBox}>
        <AppText style={styles.percentage}>{orDashes(summary.attendancePercentage, '%')}</AppText>
        <AppText look="detail">{t('attendance.attendanceLabel')}</AppText>
      </View>
      <View style={styles.rows}>
        {rows.map(([labelKey, value]) => (
          <View key={labelKey} style={styles.row} accessible>
            <AppText look="body" style={styles.label}>{`${t(labelKey)}:`}</AppText>
            <AppText look="label">{orDashes(value)}</AppText>
          </View>
        ))}
      </View>
    </Card>
  );
}

const createStyles = styleFactory((colors) => ({
  card: { flexDirection: 'row', gap: Spacing.md },
  percentageBox: {
    flex: 2,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: Spacing.sm,
    borderRadius: Radius.md,
    backgroundColor: colors.listIconTealBg,
  },
  percentage: {
    color: inkOf(colors.listIconTeal, colors),
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(FontSize['2xl']),
  },
  rows: { flex: 3, gap: moderateScale(6) },
  row: { flexDirection: 'row', alignItems: 'baseline', gap: Spacing.sm },
  label: { flex: 1 },
}));
