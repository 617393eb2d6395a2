import { useState } from 'react';
import { currentMonth, monthKey } from '@/dates/calendar';
import { dayOfMonth } from './historyRules';

type DayFilterName = 'today' | 'custom';

/** Which day a history shows: today, or one that is chosen on a calendar. */
export function useDayFilter() {
  const [activeFilter, setActiveFilter] = useState<DayFilterName>('today');
  const [selectedDate, setSelectedDate] = useState<string>();
  const [isCalendarVisible, setIsCalendarVisible] = useState(false);
  const [month, setMonth] = useState(currentMonth);

  return {
    activeFilter,
    selectedDate,
    isCalendarVisible,
    month,
    selectedDateDay: dayOfMonth(selectedDate, month),
    handleFilterPress: (filter: DayFilterName) => {
      setActiveFilter(filter);
      setIsCalendarVisible(filter === 'custom' && !isCalendarVisible);
      if (filter === 'today') setSelectedDate(undefined);
    },
    handleMonthChange: (newMonth: number, year: number) => setMonth({ month: newMonth, year }),
    handleDaySelect: (day: number) => setSelectedDate(`${monthKey(month)}-${String(day).padStart(2, '0')}`),
  };
}

export type DayFilter = ReturnType<typeof useDayFilter>;
