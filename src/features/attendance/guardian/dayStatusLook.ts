import CalendarCheck from 'lucide-react-native/icons/calendar-check';
import CalendarClock from 'lucide-react-native/icons/calendar-clock';
import CalendarDays from 'lucide-react-native/icons/calendar-days';
import CalendarMinus from 'lucide-react-native/icons/calendar-minus';
import CalendarX from 'lucide-react-native/icons/calendar-x';
import type { IconDrawing } from '@/components/IconDrawing';
import type { ThemeColors } from '@/theme';
import { type DayStatus, readStatus } from './childAttendance';

const LOOKS: Record<DayStatus, { tone: 'present' | 'absent' | 'leave'; Icon: IconDrawing }> = {
  present: { tone: 'present', Icon: CalendarCheck },
  absent: { tone: 'absent', Icon: CalendarX },
  leave: { tone: 'leave', Icon: CalendarMinus },
  late: { tone: 'leave', Icon: CalendarClock },
  unknown: { tone: 'absent', Icon: CalendarDays },
};

/** How the status of a past day looks. */
export function dayStatusLook(text: string | null | undefined, colors: ThemeColors) {
  const status = readStatus(text);
  const { tone, Icon } = LOOKS[status];
  return { labelKey: `common.${status}`, Icon, color: colors[tone], backgroundColor: colors[`${tone}Bg`] };
}
