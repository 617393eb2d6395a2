import Clock from 'lucide-react-native/icons/clock';
import { memo } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import type { DailyAttendanceRecord } from '../attendanceTypes';
import { MarkPill } from '../MarkPill';

/** One day of a person's own attendance. */
export const AttendanceRecordCard = memo(function AttendanceRecordCard({ record }: { record: DailyAttendanceRecord }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);

  const renderTime = (labelKey: string, time: string | undefined) => (
    <View style={styles.time}>
      <Clock size={moderateScale(14)} color={colors.textMuted} />
      <AppText look="detail">{`${t(labelKey)}: ${time || '--:--'}`}</AppText>
    </View>
  );
  return (
    <Card style={styles.card}>
      <View style={styles.top}>
        <View style={styles.day}>
          <AppText look="label">{record.date}</AppText>
          <AppText look="detail">{record.dayName}</AppText>
        </View>
        <MarkPill status={record.status} otherwise={record.status} />
      </View>
      <View style={styles.times}>
        {renderTime('attendance.in', record.checkInTime)}
        {renderTime('attendance.out', record.checkOutTime)}
      </View>
    </Card>
  );
});

const createStyles = styleFactory((colors) => ({
  card: { gap: moderateScale(10), padding: moderateScale(14), borderRadius: Radius.md },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: Spacing.sm },
  day: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: Spacing.sm },
  times: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: Spacing.lg,
    rowGap: 4,
    paddingTop: moderateScale(10),
    borderTopWidth: 1,
    borderTopColor: colors.border,
  },
  time: { flexDirection: 'row', alignItems: 'center', gap: 6 },
}));
