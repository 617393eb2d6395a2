import { ask } from '@/core/http/ask';
import { numberOf, record, rows, textOf, type ValueOf } from '@/core/reading/readers';
import { hexColorOf } from '@/features/classes/shared/classColors';
import type { Translate } from '@/i18n/i18n';
import type { DayRow } from '../shared/DayList';
import { readWeek } from '../shared/readWeek';
import { describePlaceAndTime, joinFilled } from '../shared/texts';

/** What a slot and each of its classes have in common. */
const CLASS_FIELDS = {
  grade: textOf,
  class: textOf,
  room: textOf,
  start_time: textOf,
  end_time: textOf,
  subjects: rows(record({ subject_id: textOf, name: textOf })),
  colors: record({ shadow: hexColorOf, text: hexColorOf }),
};

/** One part of a day. It can cover several classes: those are its entries. */
const readSlot = record({
  ...CLASS_FIELDS,
  status: textOf,
  type: textOf,
  name: textOf,
  entries: rows(record({ ...CLASS_FIELDS, label: textOf })),
});
export type ScheduleSlot = ValueOf<typeof readSlot>;

const readSchedule = record({
  stats: record({ today_classes: numberOf, weekly_total: numberOf, free_periods: numberOf }),
  days: rows(record({ key: textOf, label: textOf })),
  timetable: readWeek(readSlot),
});
export type FullSchedule = ValueOf<typeof readSchedule>;

/** The whole week of the signed-in teacher. */
export const getFullSchedule = () => ask('/teacher/schedule/full', readSchedule);

/** No screen reads it yet. */
export const getWeeklySchedule = () => ask('/teacher/schedule/weekly', (sent) => sent);

function statusOf({ status, type }: ScheduleSlot) {
  const said = status.toLowerCase();
  if (said === 'break' || type === 'break') return 'break';
  return (['free', 'completed', 'ongoing'] as const).find((one) => one === said) ?? 'upcoming';
}

/** The slot's own, else those of its classes, each once. */
function subjectsOf({ subjects, entries }: ScheduleSlot) {
  const own = subjects.filter(({ name }) => name);
  if (own.length > 0) return own;
  const all = entries.flatMap((entry) => entry.subjects).filter(({ name }) => name);
  const idOf = ({ subject_id, name }: (typeof all)[number]) => subject_id || name;
  return all.filter((subject, index) => all.findIndex((one) => idOf(one) === idOf(subject)) === index);
}

/** The server says how each lesson stands: the device's clock has no part in it. */
export function toRow(slot: ScheduleSlot, t: Translate): DayRow {
  const status = statusOf(slot);
  const [first] = slot.entries;
  const read = (field: 'grade' | 'class' | 'room' | 'start_time' | 'end_time') => slot[field] || first?.[field] || '';
  const [startTime, endTime] = [read('start_time'), read('end_time')];
  const title = first?.label || joinFilled([read('grade'), read('class')], ' ');
  const colorOf = ({ shadow, text }: ScheduleSlot['colors']) => shadow ?? text;
  const accentColor = colorOf(slot.colors) ?? (first && colorOf(first.colors));

  if (status === 'free') return { variant: 'free', startTime, endTime, accentColor };
  if (status === 'break') return { variant: 'break', title: slot.name || title, startTime, endTime, accentColor };
  const metaLine = describePlaceAndTime(t, read('room'), startTime, endTime);
  return { title, metaLine, status, subjects: subjectsOf(slot), accentColor };
}
