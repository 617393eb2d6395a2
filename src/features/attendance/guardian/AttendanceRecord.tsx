import { memo } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { formatDateLong, weekdayKey } from '@/dates/writtenDates';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { styleFactory, useTheme } from '@/theme';
import type { GuardianAttendanceRecord } from '../attendanceTypes';
import { MarkPill } from '../MarkPill';
import { readMark } from '../marks';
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
    <Card
      aria-label={`${t(readMark(status)?.labelKey ?? 'common.unknown')} ${date}`}
      onPress={() => onPress(record)}
      style={styles.card}
    >
      <DayBadge status={status} size={40} />
      <View style={styles.texts}>
        {weekday ? <AppText look="label">{t(weekday)}</AppText> : null}
        <AppText look="detail">{formatDateLong(date)}</AppText>
      </View>
      <MarkPill status={status} />
    </Card>
  );
});

const createStyles = styleFactory(() => ({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  texts: { flex: 1, gap: 2 },
}));
