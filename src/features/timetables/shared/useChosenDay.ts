import { useState } from 'react';
import { getTodayKey } from './slotStatus';

/** Which day of a week is shown: today when the days have come, if it is one of them, and then whichever is tapped. */
export function useChosenDay(days: string[]) {
  const [chosen, chooseDay] = useState<string>();
  const today = getTodayKey();
  const day = days.find((key) => key === chosen) ?? days.find((key) => key === today) ?? days[0];
  // Kept, so that the next morning or another load does not turn the page.
  if (day !== chosen) chooseDay(day);
  return { day, chooseDay };
}
