import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { fittingLine } from '@/platform/fittingLine';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import type { GuardianAttendanceStats, GuardianAttendanceSummary } from '../attendanceTypes';
import { orDashes } from '../figures';
import { STUDENT_MARKS } from '../marks';

type AttendanceOverviewProps = { summary: Partial<GuardianAttendanceSummary>; extraStats?: GuardianAttendanceStats };

/** How often the child was at school. */
export function AttendanceOverview({ summary, extraStats }: AttendanceOverviewProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const counts = { present: summary.present, absent: summary.absent, leave: summary.excused };
  const rates = extraStats && [
    { labelKey: 'attendance.currentMonth', rate: extraStats.current_month_percentage },
    { labelKey: 'attendance.lastMonth', rate: extraStats.last_month_percentage },
    { labelKey: 'attendance.yearToDate', rate: extraStats.year_to_date_percentage },
  ];

  return (
    <>
      <Card style={styles.mainCard}>
        <View style={styles.column} accessible>
          <AppText style={styles.mainRate}>
            {orDashes(summary.percentage == null ? null : Math.round(summary.percentage), '%')}
          </AppText>
          <AppText look="detail">{t('attendance.attendanceRate')}</AppText>
        </View>
        <View style={styles.row}>
          {STUDENT_MARKS.map(({ name, labelKey, color }) => (
            <View key={name} style={styles.column} accessible>
              <View style={styles.caption}>
                <View style={[styles.dot, { backgroundColor: colors[color] }]} />
                <AppText look="detail">{t(labelKey)}</AppText>
              </View>
              <AppText style={styles.count}>{orDashes(counts[name])}</AppText>
            </View>
          ))}
        </View>
        {summary.total_days == null ? null : (
          <AppText look="body" style={styles.total}>
            {t('attendance.totalDays', { count: summary.total_days })}
          </AppText>
        )}
      </Card>
      {rates ? (
        <View style={styles.row}>
          {rates.map(({ labelKey, rate }) => (
            <Card key={labelKey} style={styles.column} accessible>
              <AppText look="heading" {...fittingLine}>
                {orDashes(rate, '%')}
              </AppText>
              <AppText look="detail" style={styles.label}>
                {t(labelKey)}
              </AppText>
            </Card>
          ))}
        </View>
      ) : null}
    </>
  );
}

const createStyles = styleFactory((colors) => ({
  mainCard: { gap: Spacing.md, paddingVertical: Spacing.lg },
  row: { flexDirection: 'row', gap: 12 },
  column: { flex: 1, alignItems: 'center', gap: 4 },
  mainRate: { color: colors.primary, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize['6xl']) },
  caption: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 10, height: 10, borderRadius: Radius.full },
  label: { textAlign: 'center' },
  count: { color: colors.textPrimary, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.xl) },
  total: { paddingTop: Spacing.md, borderTopWidth: 1, borderTopColor: colors.border, textAlign: 'center' },
}));
