import { useState } from 'react';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import { currentMonth, type Month, monthKey, todayKey } from '@/dates/calendar';
import type { CalendarEventItem } from './announcementTypes';

export type CalendarSource = {
  getMonthEvents: (month: Month) => Promise<CalendarEventItem[]>;
  /** Missing where the events of a day are those that the month has for it. */
  getDayEvents?: (date: string) => Promise<CalendarEventItem[]>;
};

type CalendarOptions = {
  /** See `useKeyedLoad`. */
  visit: number;
  onFailure?: (error: unknown) => void;
};

/** A month of events, and those of the chosen day. `key` says whose they are. */
export function useEventCalendar(
  key: string | null,
  { getMonthEvents, getDayEvents }: CalendarSource,
  { visit, onFailure }: CalendarOptions,
) {
  const [month, setMonth] = useState(currentMonth);
  const [selectedDate, selectDate] = useState<string>();

  const monthLoad = useKeyedLoad(key && `${key} ${monthKey(month)}`, () => getMonthEvents(month), {
    visit,
    onFailure,
  });
  const hasOwnDay = !!getDayEvents && !!selectedDate;
  const ownDayLoad = useKeyedLoad(
    hasOwnDay ? `${key} ${selectedDate}` : null,
    async () => (await getDayEvents?.(selectedDate ?? '')) ?? [],
  );

  const events = monthLoad.data ?? [];
  const showMonth = (next: Month, date?: string) => {
    setMonth(next);
    selectDate(date);
  };
  return {
    month,
    showMonth,
    showToday: () => showMonth(currentMonth(), todayKey()),
    selectedDate,
    selectDate,
    events,
    find: (id: RecordId) => events.find((event) => isSameId(event.id, id)),
    monthLoad,
    dayLoad: hasOwnDay ? ownDayLoad : monthLoad,
    dayEvents: hasOwnDay ? (ownDayLoad.data ?? []) : events.filter(({ fullDate }) => fullDate === selectedDate),
    refresh: () => Promise.all([monthLoad.refresh(), ownDayLoad.refresh()]),
  };
}

export type EventCalendarState = ReturnType<typeof useEventCalendar>;
