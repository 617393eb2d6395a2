import { useRef } from 'react';
import { type LayoutChangeEvent, ScrollView, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { FailedLoad } from '@/components/FailedLoad';
import { LoadingView } from '@/components/LoadingView';
import type { KeyedLoad } from '@/core/http/useKeyedLoad';
import { formatDateShort } from '@/dates/writtenDates';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { RefreshControl } from '@/platform/RefreshControl';
import { useTabBarClearance } from '@/routing/tabBarSize';
import { Spacing, useTheme } from '@/theme';
import type { CalendarEventItem } from '../announcementTypes';
import type { EventCalendarState } from '../useEventCalendar';
import { EventCard } from '../views/EventCard';
import { EventMonth } from './EventMonth';

type CalendarViewProps = {
  calendar: EventCalendarState;
  load: Pick<KeyedLoad<unknown>, 'data' | 'status' | 'refresh'>;
  onEventPress: (event: CalendarEventItem) => void;
};

/** A month of the child's events, and below it those of the chosen day. */
export function CalendarView({ calendar, load, onEventPress }: CalendarViewProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const paddingBottom = useTabBarClearance();
  const { selectedDate, dayEvents } = calendar;
  const refresh = () => void load.refresh();

  const page = useRef<ScrollView>(null);
  const sight = useRef({ top: 0, height: 0 });
  /** On a small phone the events of a day lie below the screen: a tap on it would seem to do nothing. */
  const showFirstEvent = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const y = layout.y + layout.height + paddingBottom - sight.current.height;
    if (y > sight.current.top) page.current?.scrollTo({ y });
  };

  const renderDay = () => (
    <>
      <AppText role="heading" look="heading">
        {selectedDate ? `${t('announcement.eventsOn')} ${formatDateShort(selectedDate)}` : t('announcement.selectDate')}
      </AppText>
      {selectedDate && dayEvents.length === 0 ? (
        <AppText look="body">{t('announcement.noEventsOnDate')}</AppText>
      ) : null}
      {dayEvents.map((event, index) => (
        <View key={`${selectedDate} ${event.id}`} onLayout={index === 0 ? showFirstEvent : undefined}>
          <EventCard event={{ ...event, day: event.day?.replace(/^0/, '') }} onPress={() => onEventPress(event)} />
        </View>
      ))}
    </>
  );

  return (
    <ScrollView
      ref={page}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => {
        sight.current.top = nativeEvent.contentOffset.y;
      }}
      onLayout={({ nativeEvent }) => {
        sight.current.height = nativeEvent.layout.height;
      }}
      contentContainerStyle={{ flexGrow: 1, gap: 12, padding: Spacing.md, paddingBottom }}
      showsVerticalScrollIndicator={false}
      refreshControl={
        <RefreshControl refreshing={false} onRefresh={refresh} colors={[colors.primary]} tintColor={colors.primary} />
      }
    >
      {load.status === 'loading' ? (
        <LoadingView text={t('announcement.loadingCalendar')} />
      ) : (
        <>
          {load.data ? null : <FailedLoad text={t('announcement.calendarEventsLoadFailed')} onRetry={refresh} />}
          <EventMonth calendar={calendar} />
          {load.data ? renderDay() : null}
        </>
      )}
    </ScrollView>
  );
}
