import CalendarCheck from 'lucide-react-native/icons/calendar-check';
import Clock from 'lucide-react-native/icons/clock';
import X from 'lucide-react-native/icons/x';
import type { MarkKind } from '@/components/markKind';

/** The colour of the screens on which attendance is taken or looked through. */
export const ATTENDANCE_GREEN = '#22C55E';

const present = { name: 'present', labelKey: 'common.present', color: 'present', Icon: CalendarCheck } as const;
const absent = { name: 'absent', labelKey: 'common.absent', color: 'absent', Icon: X } as const;
const leave = { name: 'leave', labelKey: 'common.leave', color: 'leave', Icon: Clock } as const;
const late = { name: 'late', labelKey: 'common.late', color: 'statsPendingText', Icon: Clock } as const;

// Students are present, absent or on leave; teachers and staff are late in place of on leave.
export const STUDENT_MARKS: MarkKind<'present' | 'absent' | 'leave'>[] = [present, absent, leave];
export const PERSONNEL_MARKS: MarkKind<'present' | 'absent' | 'late'>[] = [present, absent, late];

export type MarkName = 'present' | 'absent' | 'leave' | 'late';
const MARKS: MarkKind<MarkName>[] = [present, absent, leave, late];

/** Servers write a mark in small letters or in capitals; what is no mark gives none. */
export const readMark = (text: string): MarkKind<MarkName> | undefined => findMark(MARKS, text);

export const findMark = <Name extends MarkName>(marks: MarkKind<Name>[], text: string) =>
  marks.find(({ name }) => name === text.toLowerCase());

/** How many people have each mark. */
export function countMarks<Name extends MarkName>(kinds: MarkKind<Name>[], marks: (string | null)[]) {
  const counts = kinds.map(({ name }) => [name, marks.filter((mark) => mark === name).length]);
  return Object.fromEntries(counts) as Record<Name, number>;
}
