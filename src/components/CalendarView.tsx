import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { currentMonth, type Month } from '@/dates/calendar';
import { monthTitle } from '@/dates/writtenDates';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontWeight, moderateScale, Radius, Shadows, Spacing, styleFactory, useTheme } from '@/theme';
import { AppText } from './AppText';
import { MonthGrid, type Weekday, WeekdayRow } from './MonthGrid';
import { MonthStepper } from './MonthStepper';

/** A dot under a day of whichever month is shown; of several for one day the first gives the colour. */
export type CalendarEventIndicator = { date: number; color: string };

type Props = {
  /** A day of the shown month; 0 marks none. */
  selectedDate: number;
  onDateSelect?: (day: number) => void;
  eventIndicators?: CalendarEventIndicator[];
  onMonthChange?: (month: number, year: number) => void;
  /** The month shown first: January is 1. */
  initialMonth?: number;
  initialYear?: number;
};

const isWeekend = (weekday: Weekday) => weekday === 'sat' || weekday === 'sun';

/** A month with one chosen day and dots on the days on which something happens. */
export function CalendarView({
  selectedDate,
  onDateSelect,
  eventIndicators = [],
  onMonthChange,
  initialMonth,
  initialYear,
}: Props) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const [month, setMonth] = useState<Month>(() => {
    const today = currentMonth();
    return { year: initialYear ?? today.year, month: initialMonth ?? today.month };
  });

  const showMonth = (next: Month) => {
    setMonth(next);
    onMonthChange?.(next.month, next.year);
  };

  const title = monthTitle(month, t);
  const renderDay = (day: number, weekday: Weekday) => {
    const isSelected = day === selectedDate;
    const dot = isSelected ? undefined : eventIndicators.find(({ date }) => date === day);
    return (
      <Pressable
        role="button"
        aria-label={`${day} ${title}`}
        aria-selected={isSelected}
        onPress={() => onDateSelect?.(day)}
        style={({ pressed }) => [styles.day, pressed && styles.pressedDay, isSelected && styles.selectedDay]}
      >
        <AppText
          style={[styles.dayText, isWeekend(weekday) && styles.weekend, isSelected && styles.selectedDayText]}
          maxFontSizeMultiplier={1.5}
        >
          {day}
        </AppText>
        {dot && <View testID={`dot-${day}`} style={[styles.dot, { backgroundColor: dot.color }]} />}
      </Pressable>
    );
  };

  return (
    <View style={styles.card}>
      <MonthStepper
        month={month}
        onMonthChange={showMonth}
        titleIcon={<ChevronDown size={moderateScale(16)} color={colors.textSecondary} />}
      />
      <View>
        <WeekdayRow
          first="sunday"
          renderName={(weekday) => (
            <AppText style={[styles.weekday, isWeekend(weekday) && styles.weekend]} numberOfLines={1}>
              {t(`attendance.${weekday}`)}
            </AppText>
          )}
        />
        <MonthGrid month={month} first="sunday" renderDay={renderDay} />
      </View>
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  card: {
    padding: moderateScale(Spacing.md),
    gap: moderateScale(12),
    borderRadius: Radius.lg,
    borderWidth: colors.isDark ? 1 : 0,
    borderColor: colors.border,
    backgroundColor: colors.surface,
    ...Shadows.small,
  },
  weekday: {
    marginBottom: moderateScale(4),
    textAlign: 'center',
    color: colors.textSecondary,
    fontFamily: FontFamily.medium,
    fontWeight: FontWeight.medium,
    fontSize: moderateScale(12),
  },
  weekend: { color: '#EF4444' },
  day: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: moderateScale(12),
  },
  pressedDay: { backgroundColor: colors.backgroundTertiary },
  selectedDay: {
    borderWidth: 2,
    borderColor: colors.primary,
    backgroundColor: colors.isDark ? colors.backgroundTertiary : '#E0F7FA',
  },
  dayText: { color: colors.textPrimary, fontFamily: FontFamily.regular, fontSize: moderateScale(14) },
  selectedDayText: { fontFamily: FontFamily.bold, fontWeight: FontWeight.bold },
  dot: {
    position: 'absolute',
    bottom: moderateScale(4),
    width: moderateScale(6),
    height: moderateScale(6),
    borderRadius: Radius.full,
  },
}));
