import { listOf } from '@/core/http/replies';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import type { DayClass, StudentMark, StudentRow } from '../attendanceTypes';
import { findMark, STUDENT_MARKS } from '../marks';

export type StudentEntry = {
  classId: string;
  id: RecordId;
  name: string;
  rollNo: string;
  recordedMark: StudentMark | null;
};
export type ClassEntry = { id: string; name: string; studentCount: number; students: StudentEntry[] };
/** `date` is the server's day. */
export type RosterDay = { date: string; classes: ClassEntry[] };

/** Marks that have not been sent: by class, then by student. */
export type Drafts = Record<string, Record<string, StudentMark | null>>;
export type ChangedClass = { id: string; name: string; marks: { student_id: RecordId; status: StudentMark }[] };

/** Here a student who came late counts as excused. */
const recordedMarkOf = (status: unknown): StudentMark | null =>
  /^late$/i.test(String(status)) ? 'leave' : (findMark(STUDENT_MARKS, status)?.name ?? null);

export const studentEntries = (classId: RecordId, rows: StudentRow[] | undefined): StudentEntry[] =>
  listOf(rows).map(({ id, name, roll_no, status }) => ({
    classId: String(classId),
    id,
    name: String(name ?? ''),
    rollNo: String(roll_no ?? ''),
    recordedMark: recordedMarkOf(status),
  }));

export function classEntry({ id, name, student_count, students: rows }: DayClass): ClassEntry {
  const students = studentEntries(id, rows);
  return { id: String(id), name: name ?? '', studentCount: student_count ?? students.length, students };
}

export const shownMark = (student: StudentEntry, drafts: Drafts) =>
  drafts[student.classId]?.[student.id] ?? student.recordedMark;

const isChanged = (student: StudentEntry, drafts: Drafts) => shownMark(student, drafts) !== student.recordedMark;

/** A second tap takes a mark back, but not one that the school has recorded: that can only be replaced. */
export function markStudent(drafts: Drafts, student: StudentEntry, mark: StudentMark): Drafts {
  // The recorded mark is kept as a draft too: the one that it takes back may already be on its way to the school.
  const newMark = shownMark(student, drafts) === mark ? student.recordedMark : mark;
  return { ...drafts, [student.classId]: { ...drafts[student.classId], [student.id]: newMark } };
}

/** The drafts without the earlier ones, which have been sent or given up; what was marked since then stays. */
export function dropDrafts(drafts: Drafts, earlier: Drafts): Drafts {
  const newerMarks = (classId: string) =>
    Object.entries(drafts[classId] ?? {}).filter(([id, mark]) => mark !== earlier[classId]?.[id]);
  return Object.fromEntries(Object.keys(drafts).map((classId) => [classId, Object.fromEntries(newerMarks(classId))]));
}

/** The day once the school has taken the marks of a class. */
export function recordMarks(day: RosterDay, { id: classId, marks }: ChangedClass): RosterDay {
  const record = (student: StudentEntry): StudentEntry => {
    const taken = marks.find(({ student_id: id }) => isSameId(id, student.id));
    return taken ? { ...student, recordedMark: taken.status } : student;
  };
  const classes = day.classes.map((one) => (one.id === classId ? { ...one, students: one.students.map(record) } : one));
  return { ...day, classes };
}

/** Classes with numbers for ids come first and in their order, as the keys of an object do. */
export function changedClasses(classes: ClassEntry[], drafts: Drafts): ChangedClass[] {
  const changed = classes.map(({ id, name, students }) => ({
    id,
    name,
    marks: students.flatMap((student) => {
      const status = shownMark(student, drafts);
      return status && isChanged(student, drafts) ? { student_id: student.id, status } : [];
    }),
  }));
  const withMarks = changed.filter(({ marks }) => marks.length > 0);
  return Object.values(Object.fromEntries(withMarks.map((one) => [one.id, one])));
}

export function isFoundBy(query: string, ...texts: string[]) {
  const words = query.trim().toLowerCase();
  return texts.some((text) => text.toLowerCase().includes(words));
}

export type RosterItem =
  | { kind: 'class'; schoolClass: ClassEntry }
  | { kind: 'found'; count: number }
  | { kind: 'student'; student: StudentEntry; className?: string }
  | { kind: 'nobody' };

const NOBODY: RosterItem[] = [{ kind: 'nobody' }];

/** What the list shows: classes, the open one with its students, or whomever a search finds in all classes. */
export function rosterItems(classes: ClassEntry[], openClassId: string | undefined, query: string): RosterItem[] {
  if (classes.length === 0) return [];
  const orNobody = (items: RosterItem[]) => (items.length > 0 ? items : NOBODY);
  if (!query.trim()) {
    return classes.flatMap((schoolClass): RosterItem[] => [
      { kind: 'class', schoolClass },
      ...(schoolClass.id === openClassId
        ? orNobody(schoolClass.students.map((student) => ({ kind: 'student', student })))
        : []),
    ]);
  }
  const found = classes.flatMap(({ name: className, students }) =>
    students
      .filter(({ name, rollNo }) => isFoundBy(query, name, rollNo))
      .map((student): RosterItem => ({ kind: 'student', student, className })),
  );
  return [{ kind: 'found', count: found.length }, ...orNobody(found)];
}
