import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppText } from '@/components/AppText';
import { BottomSheet } from '@/components/BottomSheet';
import { formatTime, weekdayKey } from '@/dates/writtenDates';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import type { GuardianAttendanceRecord } from '../attendanceTypes';
import { DayBadge } from './DayBadge';
import { PeriodRow } from './PeriodRow';

type AttendanceDetailModalProps = { attendance?: GuardianAttendanceRecord; onClose: () => void };

/** One day, lesson by lesson. */
export const AttendanceDetailModal = ({ attendance, onClose }: AttendanceDetailModalProps) => (
  <BottomSheet visible={!!attendance} height="80%" onClose={onClose}>
    {attendance ? <DayDetail attendance={attendance} /> : null}
  </BottomSheet>
);

function DayDetail({ attendance }: { attendance: GuardianAttendanceRecord }) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const { bottom } = useSafeAreaInsets();
  const { date, status, check_in_time: checkIn, check_out_time: checkOut, remarks } = attendance;
  const periods = attendance.periods ?? [];
  const weekday = weekdayKey(date);
  const renderTime = (labelKey: string, time: string) => (
    <View style={styles.time} accessible>
      <AppText style={styles.label}>{`${t(labelKey)}:`}</AppText>
      <AppText style={styles.value}>{formatTime(time)}</AppText>
    </View>
  );
  return (
    <>
      <View style={styles.header}>
        <DayBadge status={status} size={48} />
        <View style={styles.texts}>
          {weekday ? (
            <AppText role="heading" style={styles.weekday}>
              {t(weekday)}
            </AppText>
          ) : null}
          <AppText style={styles.label}>{date}</AppText>
        </View>
      </View>
      <AppText style={styles.title}>{periods.length > 0 ? t('attendance.periods') : 'No Periods Data'}</AppText>
      <ScrollView style={styles.body} bounces={false} showsVerticalScrollIndicator={false}>
        {periods.map((period, index) => (
          <PeriodRow key={period.id || index} period={period} />
        ))}
        {periods.length === 0 && checkIn ? (
          <View style={styles.times}>
            {renderTime('attendance.checkIn', checkIn)}
            {checkOut ? renderTime('attendance.checkOut', checkOut) : null}
          </View>
        ) : null}
      </ScrollView>
      {remarks ? (
        <View style={styles.reason} accessible>
          <AppText style={styles.reasonLabel}>{`${t('attendance.reason')}:`}</AppText>
          <AppText style={styles.reasonText}>{remarks}</AppText>
        </View>
      ) : null}
      <View style={{ height: bottom || Spacing.md }} />
    </>
  );
}

const createStyles = styleFactory((colors) => ({
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: Spacing.md },
  texts: { flex: 1, gap: 2 },
  weekday: { color: colors.textPrimary, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.lg) },
  title: {
    paddingHorizontal: Spacing.md,
    paddingBottom: Spacing.sm,
    color: colors.textPrimary,
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(FontSize.md),
  },
  body: { flex: 1, paddingHorizontal: Spacing.md },
  times: { gap: Spacing.sm, padding: Spacing.md, borderRadius: Radius.md, backgroundColor: colors.backgroundSecondary },
  time: { flexDirection: 'row', justifyContent: 'space-between', gap: Spacing.md },
  label: { color: colors.textSecondary, fontFamily: FontFamily.regular, fontSize: moderateScale(FontSize.base) },
  value: { color: colors.textPrimary, fontFamily: FontFamily.medium, fontSize: moderateScale(FontSize.base) },
  reason: {
    gap: 4,
    margin: Spacing.md,
    marginBottom: 0,
    padding: Spacing.md,
    borderRadius: Radius.md,
    backgroundColor: '#FEF3C7',
  },
  reasonLabel: { color: '#92400E', fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.sm) },
  reasonText: { color: '#78350F', fontFamily: FontFamily.regular, fontSize: moderateScale(FontSize.base) },
}));
