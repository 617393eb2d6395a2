import Calendar from 'lucide-react-native/icons/calendar';
import Clock from 'lucide-react-native/icons/clock';
import { memo } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { IconLine } from '@/components/IconLine';
import { inkOf, moderateScale, Spacing, styleFactory, type ThemeColors, useTheme } from '@/theme';
import type { AttendanceHistoryRecord } from '../attendanceTypes';
import { cardTitle } from './historyRules';
import { LessonIcon } from './LessonIcon';
import { RecordCounts } from './RecordCounts';

function rateColor(percentage: number, colors: ThemeColors) {
  if (percentage >= 90) return colors.success;
  return percentage >= 80 ? colors.warning : colors.error;
}

type AttendanceCardProps = {
  record: AttendanceHistoryRecord;
  className?: string;
  onPress: (record: AttendanceHistoryRecord) => void;
};

/** One lesson that has been marked. */
export const AttendanceCard = memo(function AttendanceCard({ record, className, onPress }: AttendanceCardProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { date, time, period, percentage } = record;
  const rate = percentage == null ? '' : `${percentage}%`;
  const title = cardTitle(record, className);

  return (
    <Card
      aria-label={[title, date, time, rate].filter(Boolean).join(', ')}
      onPress={() => onPress(record)}
      style={styles.card}
    >
      <View style={styles.top}>
        <LessonIcon />
        <View style={styles.texts}>
          <AppText look="label">{title}</AppText>
          <View style={styles.when}>
            <IconLine Icon={Calendar} text={date} />
            {time ? <IconLine Icon={Clock} text={time} /> : null}
          </View>
        </View>
        <View style={styles.result}>
          <AppText look="heading" style={{ color: inkOf(rateColor(percentage ?? 0, colors), colors) }}>
            {rate}
          </AppText>
          {period ? <AppText look="detail">{period}</AppText> : null}
        </View>
      </View>
      <RecordCounts record={record} />
    </Card>
  );
});

const createStyles = styleFactory(() => ({
  card: { gap: 12, padding: moderateScale(14) },
  top: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  texts: { flex: 1, gap: 4 },
  when: { flexDirection: 'row', flexWrap: 'wrap', columnGap: Spacing.md, rowGap: 2 },
  result: { alignItems: 'flex-end', gap: 2 },
}));
