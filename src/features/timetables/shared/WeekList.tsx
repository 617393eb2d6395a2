import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { type Figure, FiguresCard } from '@/components/FiguresCard';
import type { ListLoad } from '@/components/LoadedList';
import { Spacing, styleFactory, useTheme } from '@/theme';
import { DayList, type DayRow } from './DayList';
import { DayTabs } from './DayTabs';

type WeekListProps = {
  load: ListLoad;
  color: string;
  figures: Figure[];
  days: { key: string; label: string }[];
  day: string | undefined;
  onDayPress: (day: string) => void;
  /** Above the day's rows. */
  title: string;
  rows: DayRow[];
};

/** A week of which one day is shown, below its figures. */
export function WeekList({ load, color, figures, days, day, onDayPress, title, rows }: WeekListProps) {
  const styles = createStyles(useTheme().colors);
  const header = (
    <View style={styles.header}>
      <FiguresCard figures={figures} />
      {days.length > 0 ? <DayTabs days={days} activeDay={day} onDayPress={onDayPress} color={color} /> : null}
      <AppText look="heading" role="heading">
        {title}
      </AppText>
    </View>
  );
  return <DayList load={load} rows={rows} color={color} header={load.data === undefined ? null : header} />;
}

const createStyles = styleFactory(() => ({ header: { gap: Spacing.md } }));
