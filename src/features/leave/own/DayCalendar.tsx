import { Pressable, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { MonthGrid, WeekdayRow } from '@/components/MonthGrid';
import { MonthStepper } from '@/components/MonthStepper';
import { dayKey, type Month } from '@/dates/calendar';
import { useToday } from '@/dates/useToday';
import { ENGLISH_MONTHS } from '@/dates/writtenDates';
import { FontFamily, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { OWN_LEAVE_COLOR } from './ownLeaveTypes';

type DayCalendarProps = {
  month: Month;
  onMonthChange: (month: Month) => void;
  selected: string;
  onDayPress: (day: string) => void;
};

/** A month of which every day can be chosen, past ones too: who was ill asks for leave afterwards. */
export function DayCalendar({ month, onMonthChange, selected, onDayPress }: DayCalendarProps) {
  const styles = createStyles(useTheme().colors);
  const today = useToday();
  const title = `${ENGLISH_MONTHS[month.month - 1]} ${month.year}`;

  const renderDay = (number: number) => {
    const day = dayKey(new Date(month.year, month.month - 1, number));
    const isSelected = day === selected;
    return (
      <Pressable
        role="button"
        aria-label={`${number} ${title}`}
        aria-selected={isSelected}
        onPress={() => onDayPress(day)}
        style={({ pressed }) => [
          styles.day,
          (pressed || day === today) && styles.today,
          isSelected && styles.selectedDay,
        ]}
      >
        <AppText look="label" style={isSelected && styles.selectedNumber} maxFontSizeMultiplier={1.5}>
          {number}
        </AppText>
      </Pressable>
    );
  };
  return (
    <View style={styles.calendar}>
      <MonthStepper month={month} title={title} onMonthChange={onMonthChange} />
      <WeekdayRow
        first="sunday"
        renderName={(weekday) => (
          <AppText look="detail" style={styles.weekday}>
            {weekday.charAt(0).toUpperCase() + weekday.slice(1)}
          </AppText>
        )}
      />
      <View>
        <MonthGrid month={month} first="sunday" renderDay={renderDay} />
      </View>
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  calendar: {
    gap: Spacing.sm,
    padding: 12,
    borderRadius: Radius.md,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  },
  weekday: { textAlign: 'center' },
  day: { flex: 1, margin: 2, alignItems: 'center', justifyContent: 'center', borderRadius: Radius.full },
  today: { backgroundColor: colors.backgroundTertiary },
  selectedDay: { backgroundColor: OWN_LEAVE_COLOR },
  selectedNumber: { color: '#000000', fontFamily: FontFamily.bold },
}));
