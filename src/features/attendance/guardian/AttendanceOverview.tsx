import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, GuardianColors, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import type { GuardianAttendanceStats, GuardianAttendanceSummary } from '../attendanceTypes';

/** What has not come is not known: a zero would be news of its own. */
const orDashes = (value?: number, unit = '') => (value == null ? '--' : `${value}${unit}`);

type AttendanceOverviewProps = { summary: GuardianAttendanceSummary; extraStats?: GuardianAttendanceStats };

/** How often the child was at school. */
export function AttendanceOverview({ summary, extraStats }: AttendanceOverviewProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const counts = [
    { labelKey: 'common.present', color: colors.present, count: summary.present },
    { labelKey: 'common.absent', color: colors.absent, count: summary.absent },
    { labelKey: 'common.leave', color: '#FFC107', count: summary.excused },
  ];
  const rates = extraStats && [
    { labelKey: 'attendance.currentMonth', color: GuardianColors.primary, rate: extraStats.current_month_percentage },
    { labelKey: 'attendance.lastMonth', color: colors.textSecondary, rate: extraStats.last_month_percentage },
    { labelKey: 'attendance.yearToDate', color: colors.present, rate: extraStats.year_to_date_percentage },
  ];

  return (
    <>
      <View style={[styles.card, styles.mainCard]}>
        <View style={styles.column} accessible>
          <AppText style={styles.mainRate}>
            {orDashes(summary.percentage && Math.round(summary.percentage), '%')}
          </AppText>
          <AppText style={styles.label}>{t('attendance.attendanceRate')}</AppText>
        </View>
        <View style={styles.row}>
          {counts.map(({ labelKey, color, count }) => (
            <View key={labelKey} style={styles.column} accessible>
              <View style={styles.caption}>
                <View style={[styles.dot, { backgroundColor: color }]} />
                <AppText style={styles.label}>{t(labelKey)}</AppText>
              </View>
              <AppText style={styles.count}>{orDashes(count)}</AppText>
            </View>
          ))}
        </View>
        {summary.total_days == null ? null : (
          <AppText style={styles.total}>{t('attendance.totalDays', { count: summary.total_days })}</AppText>
        )}
      </View>
      {rates ? (
        <View style={styles.row}>
          {rates.map(({ labelKey, color, rate }) => (
            <View key={labelKey} style={[styles.card, styles.column]} accessible>
              <AppText style={[styles.rate, { color }]}>{orDashes(rate, '%')}</AppText>
              <AppText style={styles.label}>{t(labelKey)}</AppText>
            </View>
          ))}
        </View>
      ) : null}
    </>
  );
}

const createStyles = styleFactory((colors) => ({
  card: {
    padding: Spacing.md,
    borderRadius: Radius.lg,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  },
  mainCard: { gap: Spacing.md, paddingVertical: Spacing.lg },
  row: { flexDirection: 'row', gap: 12 },
  column: { flex: 1, alignItems: 'center', gap: 4 },
  mainRate: {
    color: GuardianColors.primary,
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(FontSize['6xl']),
  },
  caption: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 10, height: 10, borderRadius: Radius.full },
  label: {
    flexShrink: 1,
    color: colors.textSecondary,
    fontFamily: FontFamily.regular,
    fontSize: moderateScale(FontSize.sm),
    textAlign: 'center',
  },
  count: { color: colors.textPrimary, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.xl) },
  total: {
    paddingTop: Spacing.md,
    borderTopWidth: 1,
    borderTopColor: colors.border,
    color: colors.textSecondary,
    fontFamily: FontFamily.regular,
    fontSize: moderateScale(FontSize.base),
    textAlign: 'center',
  },
  rate: { fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.lg) },
}));
