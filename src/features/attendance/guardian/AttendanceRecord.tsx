import { memo } from 'react';
import { Pressable, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { formatDateLong, weekdayKey } from '@/dates/writtenDates';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import type { GuardianAttendanceRecord } from '../attendanceTypes';
import { readStatus } from './childAttendance';
import { DayBadge } from './DayBadge';

type AttendanceRecordProps = {
  record: GuardianAttendanceRecord;
  onPress: (record: GuardianAttendanceRecord) => void;
};

/** One day in the list. */
export const AttendanceRecord = memo(function AttendanceRecord({ record, onPress }: AttendanceRecordProps) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const { date, status } = record;
  const weekday = weekdayKey(date);
  return (
    <Pressable
      role="button"
      aria-label={`${t(`common.${readStatus(status)}`)} ${date}`}
      onPress={() => onPress(record)}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <DayBadge status={status} size={40} />
      <AppText style={styles.weekday}>{weekday ? t(weekday) : ''}</AppText>
      <View style={styles.chip}>
        <AppText style={styles.date}>{formatDateLong(date)}</AppText>
      </View>
    </Pressable>
  );
});

const createStyles = styleFactory((colors) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: Radius.lg,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  },
  pressed: { opacity: 0.7 },
  weekday: {
    flex: 1,
    color: colors.textPrimary,
    fontFamily: FontFamily.medium,
    fontSize: moderateScale(FontSize.base),
  },
  chip: {
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderRadius: Radius.sm,
    backgroundColor: colors.backgroundSecondary,
  },
  date: { color: colors.textSecondary, fontFamily: FontFamily.regular, fontSize: moderateScale(FontSize.sm) },
}));
