import Calendar from 'lucide-react-native/icons/calendar';
import Clock from 'lucide-react-native/icons/clock';
import { memo } from 'react';
import { Pressable, View } from 'react-native';
import { AppText } from '@/components/AppText';
import {
  FontFamily,
  FontSize,
  moderateScale,
  Radius,
  Spacing,
  styleFactory,
  type ThemeColors,
  useTheme,
} from '@/theme';
import type { AttendanceHistoryRecord } from '../attendanceTypes';
import { cardTitle, periodOf, timeOf } from './historyRules';
import { LessonIcon } from './LessonIcon';
import { RecordCounts } from './RecordCounts';

function percentageColor(percentage: number, colors: ThemeColors) {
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
  const { date, percentage } = record;
  const rate = percentage == null ? '' : `${percentage}%`;
  const title = cardTitle(record, className);
  const time = timeOf(record);
  const period = periodOf(record);

  return (
    <Pressable
      role="button"
      aria-label={[title, date, time, rate].filter(Boolean).join(', ')}
      onPress={() => onPress(record)}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <View style={styles.top}>
        <LessonIcon />
        <View style={styles.texts}>
          <AppText style={styles.title}>{title}</AppText>
          <View style={styles.when}>
            <View style={styles.detail}>
              <Calendar size={moderateScale(13)} color={colors.textSecondary} />
              <AppText style={styles.detailText}>{date}</AppText>
            </View>
            {time ? (
              <View style={styles.detail}>
                <Clock size={moderateScale(13)} color={colors.textSecondary} />
                <AppText style={styles.detailText}>{time}</AppText>
              </View>
            ) : null}
          </View>
        </View>
        <View style={styles.result}>
          <AppText style={[styles.percentage, { color: percentageColor(percentage ?? 0, colors) }]}>{rate}</AppText>
          {period ? <AppText style={styles.detailText}>{period}</AppText> : null}
        </View>
      </View>
      <RecordCounts record={record} />
    </Pressable>
  );
});

const createStyles = styleFactory((colors) => ({
  card: {
    gap: 12,
    padding: moderateScale(14),
    borderRadius: Radius.lg,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  },
  pressed: { backgroundColor: colors.backgroundSecondary },
  top: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  texts: { flex: 1, gap: 4 },
  title: { color: colors.textPrimary, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.base) },
  when: { flexDirection: 'row', flexWrap: 'wrap', columnGap: Spacing.md, rowGap: 2 },
  detail: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  detailText: { color: colors.textSecondary, fontFamily: FontFamily.regular, fontSize: moderateScale(FontSize.sm) },
  result: { alignItems: 'flex-end', gap: 2 },
  percentage: { fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.lg) },
}));
