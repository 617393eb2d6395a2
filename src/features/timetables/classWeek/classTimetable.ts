import { field, record, requiredRows, rows, textOf, type ValueOf } from '@/core/reading/readers';
import { dayOfCode, isBreakSlot } from '../shared/slotStatus';

/** Not the same as an empty one, which says that there is no subject. */
const givenText = (sent: unknown) => (sent === undefined || sent === null ? undefined : textOf(sent));

const readSubject = record({ subject: givenText, name: textOf, subject_code: textOf, teacher_name: textOf });

function toSubjects({ subject, name, subject_code, teacher_name }: ValueOf<typeof readSubject>) {
  const title = subject ?? name;
  if (!title) return [];
  return {
    name: title,
    teacher: teacher_name.toUpperCase() === 'N/A' ? '' : teacher_name,
    isBreak: isBreakSlot(subject_code, title),
  };
}

const readSlotFields = record({ period: textOf, start_time: textOf, end_time: textOf, subjects: rows(readSubject) });

function readSlot(sent: unknown) {
  const { period, start_time, end_time, subjects: listed } = readSlotFields(sent);
  // A slot with one subject may have its fields itself.
  const subjects = (listed.length > 0 ? listed : [{ ...readSubject(sent), name: '' }]).flatMap(toSubjects);
  return {
    period,
    start: start_time,
    end: end_time,
    subjects,
    isBreak: subjects.every((subject) => subject.isBreak),
  };
}

const readDay = record({ day: textOf, day_code: textOf, slots: rows(readSlot) });

/** Slots without a subject are left out: nothing happens there. */
function toClassDay({ day, day_code: code, slots }: ValueOf<typeof readDay>) {
  return {
    key: dayOfCode(code) ?? (day.toLowerCase() || 'monday'),
    label: code,
    name: day || code,
    slots: slots.filter(({ subjects }) => subjects.length > 0),
  };
}
export type ClassDay = ReturnType<typeof toClassDay>;

/** The week of a class. */
export const readClassWeek = field(
  'timetable',
  requiredRows((sent) => toClassDay(readDay(sent))),
);
