import { type LayoutChangeEvent, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { FailedLoad } from '@/components/FailedLoad';
import type { ListLoad } from '@/components/LoadedList';
import { LoadingView } from '@/components/LoadingView';
import { formatDateShort } from '@/dates/writtenDates';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTheme } from '@/theme';
import type { CalendarEventItem } from '../announcementTypes';
import type { EventCalendarState } from '../useEventCalendar';
import { CalendarPage } from '../views/CalendarPage';
import { EventCard } from '../views/EventCard';
import { EventMonth } from './EventMonth';

type CalendarViewProps = {
  calendar: EventCalendarState;
  load: ListLoad;
  onEventPress: (event: CalendarEventItem) => void;
};

/** A month of the child's events, and below it those of the chosen day. */
export function CalendarView({ calendar, load, onEventPress }: CalendarViewProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const { selectedDate, dayEvents } = calendar;
  const refresh = () => void load.refresh();

  const renderDay = (bringIntoSight: (event: LayoutChangeEvent) => void) => (
    <>
      <AppText role="heading" look="heading">
        {selectedDate ? `${t('announcement.eventsOn')} ${formatDateShort(selectedDate)}` : t('announcement.selectDate')}
      </AppText>
      {selectedDate && dayEvents.length === 0 ? (
        <AppText look="body">{t('announcement.noEventsOnDate')}</AppText>
      ) : null}
      {dayEvents.map((event, index) => (
        <View key={`${selectedDate} ${event.id}`} onLayout={index === 0 ? bringIntoSight : undefined}>
          <EventCard event={{ ...event, day: event.day?.replace(/^0/, '') }} onPress={() => onEventPress(event)} />
        </View>
      ))}
    </>
  );

  return (
    <CalendarPage color={colors.primary} onRefresh={refresh}>
      {(bringIntoSight) =>
        load.status === 'loading' ? (
          <LoadingView text={t('announcement.loadingCalendar')} />
        ) : (
          <>
            {load.data ? null : <FailedLoad text={t('announcement.calendarEventsLoadFailed')} load={load} />}
            <EventMonth calendar={calendar} />
            {load.data ? renderDay(bringIntoSight) : null}
          </>
        )
      }
    </CalendarPage>
  );
}
