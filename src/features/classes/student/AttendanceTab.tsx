import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { EmptyState } from '@/components/EmptyState';
import { LoadedPage } from '@/components/LoadedPage';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, inkOf, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { studentService } from './studentService';
import type { AttendanceMonth } from './studentTypes';
import { type StudentTabProps, useStudentTab } from './useStudentTab';

/** How often the student was there, in all and month by month. */
export function AttendanceTab(props: StudentTabProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const load = useStudentTab(props, studentService.getStudentAttendance);
  const successInk = inkOf(colors.success, colors);

  const renderCount = (count: number | undefined, label: string, color: string) => (
    <View style={styles.count} accessible>
      <AppText style={[styles.number, { color }]}>{count ?? '--'}</AppText>
      <AppText look="detail">{label}</AppText>
    </View>
  );
  const renderMonth = (month: AttendanceMonth, index: number) => (
    <Card key={index} style={styles.month}>
      <AppText style={styles.monthName}>{month.month_short || month.month}</AppText>
      <View style={styles.progress}>
        {/* In English in every language, as are the days. */}
        <AppText look="label">{month.percentage ?? '--'}% Attendance</AppText>
        <View style={styles.track}>
          <View style={[styles.bar, { width: `${Math.min(100, Math.max(0, month.percentage ?? 0))}%` }]} />
        </View>
      </View>
      <AppText look="detail">{month.days_display || `${month.days ?? 0} days`}</AppText>
    </Card>
  );
  return (
    <LoadedPage load={load}>
      {({ overall, monthly_breakdown: months }) =>
        overall ? (
          <>
            <Card style={styles.summary}>
              <AppText style={[styles.percentage, { color: successInk }]}>{overall.percentage ?? '--'}%</AppText>
              <AppText look="body">{t('home.attendance')}</AppText>
              <View style={styles.counts}>
                {renderCount(overall.present, t('attendance.present'), successInk)}
                {renderCount(overall.absent, t('attendance.absent'), inkOf(colors.error, colors))}
              </View>
            </Card>
            <AppText role="heading" look="heading">
              {t('attendance.monthlyBreakdown')}
            </AppText>
            {months.map(renderMonth)}
          </>
        ) : (
          <EmptyState message={t('common.noData')} />
        )
      }
    </LoadedPage>
  );
}

const createStyles = styleFactory((colors) => ({
  summary: { alignItems: 'center' },
  percentage: { fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize['4xl']) },
  counts: { flexDirection: 'row', alignSelf: 'stretch', marginTop: Spacing.md },
  count: { flex: 1, alignItems: 'center' },
  number: { fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.xl) },
  month: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  monthName: {
    minWidth: moderateScale(44),
    paddingVertical: 6,
    paddingHorizontal: Spacing.sm,
    overflow: 'hidden',
    borderRadius: Radius.sm,
    backgroundColor: '#DBEAFE',
    color: '#1D4ED8',
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(13),
    textAlign: 'center',
  },
  progress: { flex: 1, gap: 6 },
  track: { height: 6, overflow: 'hidden', borderRadius: Radius.full, backgroundColor: colors.backgroundTertiary },
  bar: { height: '100%', borderRadius: Radius.full, backgroundColor: colors.success },
}));
