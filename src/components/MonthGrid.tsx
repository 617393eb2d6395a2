import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Month, monthWeeks } from '@/dates/calendar';

const WEEKDAYS = ['sun', 'mon', 'tue', 'wed', 'thu', 'fri', 'sat'] as const;
export type Weekday = (typeof WEEKDAYS)[number];
type FirstWeekday = 'sunday' | 'monday';

const weekdaysFrom = (first: FirstWeekday): readonly Weekday[] =>
  first === 'sunday' ? WEEKDAYS : [...WEEKDAYS.slice(1), 'sun'];

/** The row of weekday names that stands above a `MonthGrid`. */
export function WeekdayRow({ first, renderName }: { first: FirstWeekday; renderName: (day: Weekday) => ReactElement }) {
  return (
    <View style={styles.week}>
      {weekdaysFrom(first).map((weekday) => (
        <View key={weekday} style={styles.column}>
          {renderName(weekday)}
        </View>
      ))}
    </View>
  );
}

type GridProps = {
  month: Month;
  first: FirstWeekday;
  renderDay: (day: number, weekday: Weekday) => ReactElement;
};

/** The days of a month, seven to a row in square cells; what a cell shows and does is up to the calendar. */
export function MonthGrid({ month, first, renderDay }: GridProps) {
  const weekdays = weekdaysFrom(first);
  return monthWeeks(month, first).map((week) => (
    <View key={week.find(Boolean)} style={styles.week}>
      {weekdays.map((weekday, column) => {
        const day = week[column];
        return (
          <View key={weekday} style={[styles.column, styles.cell]}>
            {day ? renderDay(day, weekday) : null}
          </View>
        );
      })}
    </View>
  ));
}

const styles = StyleSheet.create({
  week: { flexDirection: 'row' },
  column: { flex: 1 },
  cell: { aspectRatio: 1 },
});
