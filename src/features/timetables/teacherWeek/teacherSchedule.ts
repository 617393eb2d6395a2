import { listOf, textOf } from '@/core/http/replies';
import type { RecordId } from '@/core/session/types';
import { hexColorOf } from '@/features/classes/shared/classColors';
import type { Translate } from '@/i18n/i18n';
import type { DayRow } from '../shared/DayList';
import { describePlaceAndTime, joinFilled } from '../shared/texts';

type WireSubject = { subject_id?: RecordId; name?: string };

/** What a slot and each of its classes have in common. */
type WireClass = {
  grade?: string;
  class?: string;
  room?: RecordId | null;
  start_time?: string;
  end_time?: string;
  subjects?: WireSubject[] | null;
  colors?: { shadow?: string; text?: string } | null;
};

/** One part of a day. It can cover several classes: those are its entries. */
export type ScheduleSlot = WireClass & {
  status?: string;
  type?: string;
  name?: string | null;
  entries?: (WireClass & { label?: string | null })[] | null;
};

/** The whole week of a teacher, as the server sends it. */
export type FullSchedule = {
  stats?: { today_classes?: number | null; weekly_total?: number | null; free_periods?: number | null } | null;
  days?: { key: string; label: string }[];
  timetable?: Record<string, ScheduleSlot[] | null | undefined>;
};

function statusOf({ status, type }: ScheduleSlot) {
  const said = textOf(status).toLowerCase();
  if (said === 'break' || type === 'break') return 'break';
  return (['free', 'completed', 'ongoing'] as const).find((one) => one === said) ?? 'upcoming';
}

const readSubjects = ({ subjects }: WireClass) =>
  listOf(subjects)
    .map(({ subject_id, name }) => ({ id: textOf(subject_id), name: textOf(name) }))
    .filter(({ name }) => name);

/** The slot's own, else those of its classes, each once. */
function subjectsOf(slot: ScheduleSlot) {
  const own = readSubjects(slot);
  if (own.length > 0) return own;
  const all = listOf(slot.entries).flatMap(readSubjects);
  const idOf = ({ id, name }: (typeof all)[number]) => id || name;
  return all.filter((subject, index) => all.findIndex((one) => idOf(one) === idOf(subject)) === index);
}

/** The server says how each lesson stands: the device's clock has no part in it. */
export function toRow(slot: ScheduleSlot, t: Translate): DayRow {
  const status = statusOf(slot);
  const [first] = listOf(slot.entries);
  const read = (field: 'grade' | 'class' | 'room' | 'start_time' | 'end_time') =>
    textOf(slot[field]) || textOf(first?.[field]);
  const [startTime, endTime] = [read('start_time'), read('end_time')];
  const title = textOf(first?.label) || joinFilled([read('grade'), read('class')], ' ');
  const colors = slot.colors ?? first?.colors;
  const accentColor = hexColorOf(textOf(colors?.shadow)) ?? hexColorOf(textOf(colors?.text));

  if (status === 'free') return { variant: 'free', startTime, endTime, accentColor };
  if (status === 'break') {
    return { variant: 'break', title: textOf(slot.name) || title, startTime, endTime, accentColor };
  }
  const metaLine = describePlaceAndTime(t, read('room'), startTime, endTime);
  return { title, metaLine, status, subjects: subjectsOf(slot), accentColor };
}
