import { StyleSheet } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { getLocalizedValue } from '@/i18n/localizedFields';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { inkOf, Spacing, useTheme } from '@/theme';
import { getCurrentTime, parseTimeToMinutes } from '../shared/slotStatus';
import { isBreak, type TimetableEntry } from './childTimetable';

const minuteOf = (time: string) => parseTimeToMinutes(time) ?? Number.NaN;

/** The lesson that is going on, else the next one. No page shows it yet. */
export function TodaySummaryCard({ classes, isToday }: { classes: TimetableEntry[]; isToday: boolean }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const now = getCurrentTime();
  const lessons = classes.filter((entry) => isToday && !isBreak(entry));
  const current = lessons.find((entry) => minuteOf(entry.start_time) <= now && now <= minuteOf(entry.end_time));
  const shown = current ?? lessons.find((entry) => minuteOf(entry.start_time) > now);
  if (!shown) return null;
  return (
    <Card style={styles.card}>
      <AppText look="heading" style={{ color: inkOf(colors.primary, colors) }}>
        {t(current ? 'timetable.now' : 'timetable.next')}
      </AppText>
      <AppText look="label" style={styles.subject}>
        {getLocalizedValue(shown.subjects[0], 'subject')}
      </AppText>
      <AppText look="detail">{`${shown.start_time} - ${shown.end_time}`}</AppText>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: Spacing.sm },
  subject: { flex: 1 },
});
