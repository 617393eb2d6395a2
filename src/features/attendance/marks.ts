import CalendarCheck from 'lucide-react-native/icons/calendar-check';
import Clock from 'lucide-react-native/icons/clock';
import X from 'lucide-react-native/icons/x';
import type { MarkKind } from '@/components/markKind';

/** The colour of the screens on which attendance is taken or looked through. */
export const ATTENDANCE_GREEN = '#22C55E';

/** Students are present, absent or on leave; teachers and staff are late in place of on leave. */
export type MarkName = 'present' | 'absent' | 'leave' | 'late';

const present = { name: 'present', labelKey: 'common.present', color: ATTENDANCE_GREEN, Icon: CalendarCheck } as const;
const absent = { name: 'absent', labelKey: 'common.absent', color: '#EF4444', Icon: X } as const;

export const STUDENT_MARKS: MarkKind<'present' | 'absent' | 'leave'>[] = [
  present,
  absent,
  { name: 'leave', labelKey: 'common.leave', color: '#0EA5E9', Icon: Clock },
];

export const PERSONNEL_MARKS: MarkKind<'present' | 'absent' | 'late'>[] = [
  present,
  absent,
  { name: 'late', labelKey: 'common.late', color: '#0EA5E9', Icon: Clock },
];

/** How many people have each mark. */
export function countMarks<Name extends MarkName>(kinds: MarkKind<Name>[], marks: (string | null)[]) {
  const counts = kinds.map(({ name }) => [name, marks.filter((mark) => mark === name).length]);
  return Object.fromEntries(counts) as Record<Name, number>;
}
