import { listOf, textOf } from '@/core/http/replies';
import type { RecordId } from '@/core/session/types';

type WireSubject = {
  subject?: string;
  name?: string;
  subject_code?: string | null;
  teacher_name?: string | null;
};
/** A slot with one subject may have its fields itself. */
type WireSlot = WireSubject & {
  period?: RecordId;
  start_time?: string;
  end_time?: string;
  subjects?: WireSubject[] | null;
};
type WireDay = { day?: string; day_code?: string; slots?: WireSlot[] };

/** The week of a class, as the server sends it. */
export type ClassTimetable = { timetable?: WireDay[] };

const DAYS_BY_CODE: Record<string, string | undefined> = {
  mon: 'monday',
  tue: 'tuesday',
  wed: 'wednesday',
  thu: 'thursday',
  fri: 'friday',
  sat: 'saturday',
  sun: 'sunday',
};

const isBreak = (name: string, code: unknown) =>
  ['BRE', 'BRK', 'BREAK'].includes(textOf(code).toUpperCase()) || name.toLowerCase().includes('break');

function toSubjects({ subject, name, subject_code, teacher_name }: WireSubject) {
  const title = textOf(typeof subject === 'string' ? subject : name);
  const teacher = textOf(teacher_name);
  if (!title) return [];
  return {
    name: title,
    teacher: teacher.toUpperCase() === 'N/A' ? '' : teacher,
    isBreak: isBreak(title, subject_code),
  };
}

function toSlot(slot: WireSlot) {
  const listed = listOf(slot.subjects);
  const subjects = (listed.length > 0 ? listed : [{ ...slot, subject: textOf(slot.subject) }]).flatMap(toSubjects);
  return {
    period: textOf(slot.period),
    start: textOf(slot.start_time),
    end: textOf(slot.end_time),
    subjects,
    isBreak: subjects.every((subject) => subject.isBreak),
  };
}

/** Slots without a subject are left out: nothing happens there. */
export const toClassDays = ({ timetable }: ClassTimetable) =>
  listOf(timetable).map(({ day, day_code, slots }) => {
    const code = textOf(day_code);
    const name = textOf(day);
    return {
      key: DAYS_BY_CODE[code.toLowerCase()] ?? (name.toLowerCase() || 'monday'),
      label: code,
      name: name || code,
      slots: listOf(slots)
        .map(toSlot)
        .filter(({ subjects }) => subjects.length > 0),
    };
  });

export type ClassDay = ReturnType<typeof toClassDays>[number];
