import CalendarDays from 'lucide-react-native/icons/calendar-days';
import { type LayoutChangeEvent, View } from 'react-native';
import { CalendarView } from '@/components/CalendarView';
import { EmptyState } from '@/components/EmptyState';
import { FailedLoad } from '@/components/FailedLoad';
import { LoadingView } from '@/components/LoadingView';
import { monthKey } from '@/dates/calendar';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, useTheme } from '@/theme';
import type { CalendarEventItem } from '../announcementTypes';
import type { EventCalendarState } from '../useEventCalendar';
import { CalendarPage } from '../views/CalendarPage';
import { EventCard } from '../views/EventCard';

type EventCalendarProps = {
  calendar: EventCalendarState;
  color: string;
  onEventPress: (event: CalendarEventItem) => void;
};

const dayIn = (date = '') => Number(date.slice(-2));

/** A month with its events' dots, and below it the events of the chosen day. */
export function EventCalendar({ calendar, color, onEventPress }: EventCalendarProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const { month, events, selectedDate, monthLoad, dayLoad, dayEvents } = calendar;
  const shownMonth = monthKey(month);

  const renderFailure = ({ status, hasFailed, data, reload }: typeof monthLoad) =>
    status === 'ready' && hasFailed && !data ? (
      <FailedLoad text={t('announcement.calendarEventsLoadFailed')} onRetry={() => void reload()} />
    ) : null;

  const renderDay = (bringIntoSight: (event: LayoutChangeEvent) => void) => {
    if (selectedDate && dayLoad.status === 'loading') {
      return <LoadingView color={color} text={t('announcement.loadingEvents')} />;
    }
    if (dayEvents.length > 0) {
      return dayEvents.map((event, index) => (
        <View key={`${selectedDate} ${event.id}`} onLayout={index === 0 ? bringIntoSight : undefined}>
          <EventCard event={event} onPress={onEventPress} />
        </View>
      ));
    }
    if (dayLoad.hasFailed && !dayLoad.data) return dayLoad === monthLoad ? null : renderFailure(dayLoad);
    const textKey = selectedDate ? 'announcement.noEventsForDate' : 'announcement.selectDateToViewEvents';
    const icon = <CalendarDays size={moderateScale(48)} color={colors.textTertiary} />;
    return <EmptyState icon={icon} message={t(textKey)} />;
  };

  return (
    <CalendarPage
      isRefreshing={monthLoad.status === 'refreshing'}
      color={color}
      onRefresh={() => void calendar.refresh()}
    >
      {(bringIntoSight) => (
        <>
          {renderFailure(monthLoad)}
          <CalendarView
            selectedDate={dayIn(selectedDate)}
            onDateSelect={(day) => calendar.selectDate(`${shownMonth}-${String(day).padStart(2, '0')}`)}
            eventIndicators={events
              // An event that began in another month has no place in this one.
              .filter(({ fullDate }) => fullDate?.startsWith(shownMonth))
              .map(({ fullDate, dotColor }) => ({ date: dayIn(fullDate), color: dotColor }))}
            onMonthChange={(next, year) => calendar.showMonth({ year, month: next })}
            initialMonth={month.month}
            initialYear={month.year}
          />
          {renderDay(bringIntoSight)}
        </>
      )}
    </CalendarPage>
  );
}
