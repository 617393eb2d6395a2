import { apiPath } from '@/core/http/apiPath';
import { ask } from '@/core/http/ask';
import { field, record, rows, textOf, type ValueOf } from '@/core/reading/readers';
import type { RecordId } from '@/core/session/types';
import type { Translate } from '@/i18n/i18n';
import { isMyanmarLocale } from '@/i18n/localizedFields';
import type { DayRow } from '../shared/DayList';
import { readWeek } from '../shared/readWeek';
import { computeSlotStatus, type DayKey } from '../shared/slotStatus';
import { describePlaceAndTime, joinFilled } from '../shared/texts';

/** A lesson or, with the type "break", a break. */
export const readEntry = record({
  type: textOf,
  start_time: textOf,
  end_time: textOf,
  period: textOf,
  room: textOf,
  room_mm: textOf,
  subjects: rows(record({ subject: textOf, subject_mm: textOf, teacher: textOf, teacher_mm: textOf })),
  substitute_teacher: textOf,
  substitute_teacher_mm: textOf,
  swapped_with: textOf,
  original_time: textOf,
  name: textOf,
  name_mm: textOf,
  note: textOf,
  note_mm: textOf,
});
export type TimetableEntry = ValueOf<typeof readEntry>;

const readSchedule = field('schedule', readWeek(readEntry));
/** Its days are called "Monday" to "Sunday". */
export type Schedule = ValueOf<typeof readSchedule>;

export const getSchedule = (studentId: RecordId) =>
  ask(apiPath`/guardian/students/${studentId}/timetable`, readSchedule);

export const isBreak = ({ type }: TimetableEntry) => type === 'break';

export const entriesOf = (schedule: Schedule, day: DayKey) =>
  schedule[day.replace(/^./, (letter) => letter.toUpperCase())] ?? [];

/** In Myanmar the text beside it that is meant for this, if there is one. */
const localText = <Name extends string>(row: Record<Name | `${Name}_mm`, string>, name: Name) =>
  (isMyanmarLocale() && row[`${name}_mm`]) || row[name];

function describeChanges(entry: TimetableEntry, t: Translate) {
  const substitute = localText(entry, 'substitute_teacher');
  return joinFilled(
    [
      substitute && `${t('timetable.substitute')}: ${substitute}`,
      entry.swapped_with && `${t('timetable.swappedWith')} ${entry.swapped_with}`,
      entry.original_time && `${t('timetable.originalTime')}: ${entry.original_time}`,
    ],
    ' • ',
  );
}

/** Reads the language in force, so it belongs into drawing. */
export function toRow(entry: TimetableEntry, day: DayKey, accentColor: string, t: Translate): DayRow {
  const { start_time: startTime, end_time: endTime } = entry;
  if (isBreak(entry)) {
    return { variant: 'break', title: localText(entry, 'name'), note: localText(entry, 'note'), startTime, endTime };
  }
  return {
    title: `${t('classes.period')} ${entry.period}`,
    metaLine: describePlaceAndTime(t, localText(entry, 'room'), startTime, endTime),
    footerLine: describeChanges(entry, t),
    status: computeSlotStatus(startTime, endTime, day),
    subjects: entry.subjects.map((subject) => ({
      name: localText(subject, 'subject'),
      teacher: localText(subject, 'teacher'),
    })),
    accentColor,
    showStatus: false,
  };
}
