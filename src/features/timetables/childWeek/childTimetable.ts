import { listOf, textOf } from '@/core/http/replies';
import type { RecordId } from '@/core/session/types';
import type { Translate } from '@/i18n/i18n';
import { isMyanmarLocale } from '@/i18n/localizedFields';
import type { DayRow } from '../shared/DayList';
import { computeSlotStatus, type DayKey } from '../shared/slotStatus';
import { describePlaceAndTime, joinFilled } from '../shared/texts';

type Text = string | null;
type WireSubject = { subject?: Text; subject_mm?: Text; teacher?: Text; teacher_mm?: Text };

/** A lesson or, with the type "break", a break. */
export type TimetableEntry = {
  type?: string;
  start_time?: Text;
  end_time?: Text;
  period?: RecordId;
  room?: RecordId | null;
  room_mm?: RecordId | null;
  subjects?: WireSubject[] | null;
  substitute_teacher?: Text;
  substitute_teacher_mm?: Text;
  swapped_with?: Text;
  original_time?: Text;
  name?: Text;
  name_mm?: Text;
  note?: Text;
  note_mm?: Text;
};

/** Its days are called "Monday" to "Sunday"; those without lessons may be missing. */
export type Schedule = Record<string, TimetableEntry[] | null | undefined>;

export const isBreak = ({ type }: TimetableEntry) => type === 'break';

export const entriesOf = (schedule: Schedule, day: DayKey) =>
  listOf(schedule[day.replace(/^./, (letter) => letter.toUpperCase())]);

/** In Myanmar the text beside it that is meant for this, if there is one. */
const localText = <Row extends object>(row: Row, field: keyof Row & string) =>
  (isMyanmarLocale() && textOf((row as Record<string, unknown>)[`${field}_mm`])) || textOf(row[field]);

function describeChanges(entry: TimetableEntry, t: Translate) {
  const substitute = localText(entry, 'substitute_teacher');
  const swappedWith = textOf(entry.swapped_with);
  const originalTime = textOf(entry.original_time);
  return joinFilled(
    [
      substitute && `${t('timetable.substitute')}: ${substitute}`,
      swappedWith && `${t('timetable.swappedWith')} ${swappedWith}`,
      originalTime && `${t('timetable.originalTime')}: ${originalTime}`,
    ],
    ' • ',
  );
}

/** Reads the language in force, so it belongs into drawing. */
export function toRow(entry: TimetableEntry, day: DayKey, accentColor: string, t: Translate): DayRow {
  const startTime = textOf(entry.start_time);
  const endTime = textOf(entry.end_time);
  if (isBreak(entry)) {
    return { variant: 'break', title: localText(entry, 'name'), note: localText(entry, 'note'), startTime, endTime };
  }
  return {
    title: `${t('classes.period')} ${textOf(entry.period)}`,
    metaLine: describePlaceAndTime(t, localText(entry, 'room'), startTime, endTime),
    footerLine: describeChanges(entry, t),
    status: computeSlotStatus(startTime, endTime, day),
    subjects: listOf(entry.subjects).map((subject) => ({
      name: localText(subject, 'subject'),
      teacher: localText(subject, 'teacher'),
    })),
    accentColor,
    showStatus: false,
  };
}
