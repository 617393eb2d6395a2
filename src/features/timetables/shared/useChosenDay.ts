import { useState } from 'react';
import { todayKey } from '@/dates/calendar';
import { useToday } from '@/dates/useToday';
import { getTodayKey } from './slotStatus';

/** Which day of a week is shown: today when the days have come, if it is one of them, and then whichever is tapped. */
export function useChosenDay<Day extends string>(days: readonly Day[]) {
  const today = useToday();
  const [choice, setChoice] = useState<{ day?: Day; on: string }>({ on: today });
  // The next morning the page opens on the new day.
  const chosen = choice.on === today ? choice.day : undefined;
  const day = days.find((key) => key === chosen) ?? days.find((key) => key === getTodayKey()) ?? days[0];
  const chooseDay = (next: Day | undefined) => setChoice({ day: next, on: todayKey() });
  // Kept, so that another load does not turn the page.
  if (day !== chosen) chooseDay(day);
  return { day, chooseDay };
}
