import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { MonthGrid, type Weekday, WeekdayRow } from '@/components/MonthGrid';
import { MonthStepper } from '@/components/MonthStepper';
import { Touchable } from '@/components/Touchable';
import { monthKey } from '@/dates/calendar';
import { useToday } from '@/dates/useToday';
import { ENGLISH_MONTHS } from '@/dates/writtenDates';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import { capitalize } from '../announcementRecords';
import type { EventCalendarState } from '../useEventCalendar';

const MOST_DOTS = 3;

const renderWeekday = (weekday: Weekday) => (
  <AppText look="detail" style={{ textAlign: 'center' }}>
    {capitalize(weekday)}
  </AppText>
);

/** A month in English, with up to three colours under each day on which something happens. */
export function EventMonth({ calendar }: { calendar: EventCalendarState }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const today = useToday();
  const { month, events, selectedDate } = calendar;

  const renderDay = (day: number) => {
    const date = `${monthKey(month)}-${String(day).padStart(2, '0')}`;
    const isSelected = date === selectedDate;
    const isToday = date === today;
    const dots = new Set(events.filter(({ fullDate }) => fullDate === date).map(({ dotColor }) => dotColor));
    return (
      <Touchable
        aria-label={`${t('announcement.day')} ${day}`}
        aria-selected={isSelected}
        onPress={() => calendar.selectDate(date)}
        style={[styles.day, isToday && styles.today, isSelected && styles.selectedDay]}
      >
        <AppText
          style={[styles.number, isToday && styles.todayNumber, isSelected && styles.selectedNumber]}
          maxFontSizeMultiplier={1.5}
        >
          {day}
        </AppText>
        <View style={styles.dots}>
          {[...dots].slice(0, MOST_DOTS).map((color) => (
            <View
              key={color}
              testID={`dot-${day}`}
              style={[styles.dot, { backgroundColor: isSelected ? colors.white : color }]}
            />
          ))}
        </View>
      </Touchable>
    );
  };

  return (
    <Card style={styles.card}>
      <MonthStepper
        month={month}
        title={`${ENGLISH_MONTHS[month.month - 1]} ${month.year}`}
        titleAction={{ label: t('announcement.today'), onPress: calendar.showToday }}
        onMonthChange={(next) => calendar.showMonth(next)}
      />
      <View>
        <WeekdayRow first="sunday" renderName={renderWeekday} />
        <MonthGrid month={month} first="sunday" renderDay={renderDay} />
      </View>
    </Card>
  );
}

const createStyles = styleFactory((colors) => ({
  card: { gap: moderateScale(12) },
  day: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    margin: 2,
    borderRadius: Radius.full,
    borderWidth: 2,
    borderColor: 'transparent',
  },
  today: { borderColor: colors.primary },
  selectedDay: { borderColor: colors.primary, backgroundColor: colors.primary },
  number: { color: colors.textPrimary, fontFamily: FontFamily.regular, fontSize: moderateScale(14) },
  todayNumber: { color: colors.primary, fontFamily: FontFamily.bold },
  selectedNumber: { color: colors.white, fontFamily: FontFamily.bold },
  // Always there, so that the numbers of all days stand in one line.
  dots: { flexDirection: 'row', gap: 2, height: 5 },
  dot: { width: 5, height: 5, borderRadius: Radius.full },
}));
