import { isFoundBy } from '@/components/isFoundBy';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import type { DayClass, StudentMark, StudentRow } from '../attendanceTypes';
import { type DraftMark, shownOver, tapMark } from '../draftMarks';
import { findMark, STUDENT_MARKS } from '../marks';

export type StudentEntry = {
  classId: string;
  id: RecordId;
  name: string;
  rollNo: string;
  recordedMark: StudentMark | null;
};
/** Its students may still be on their way. */
export type ClassEntry = { id: string; name: string; studentCount: number; students?: StudentEntry[] };
/** `date` is the server's day. */
export type RosterDay = { date: string; classes: ClassEntry[] };

/** By class, then by student. */
export type Drafts = Record<string, Record<string, DraftMark>>;
type ListedClass = Pick<DayClass, 'id' | 'name'> & { student_count?: number; students?: StudentRow[] };
export type ChangedClass = { id: string; name: string; marks: { student_id: RecordId; status: StudentMark }[] };

/** Here a student who came late counts as excused. */
const recordedMarkOf = (status: string): StudentMark | null =>
  /^late$/i.test(status) ? 'leave' : (findMark(STUDENT_MARKS, status)?.name ?? null);

export const studentEntries = (classId: RecordId, students: StudentRow[]): StudentEntry[] =>
  students.map(({ id, name, roll_no: rollNo, status }) => ({
    classId: String(classId),
    id,
    name,
    rollNo,
    recordedMark: recordedMarkOf(status),
  }));

export function classEntry({ id, name, student_count: studentCount, students }: ListedClass): ClassEntry {
  return {
    id: String(id),
    name,
    studentCount: studentCount ?? students?.length ?? 0,
    students: students && studentEntries(id, students),
  };
}

export const shownMark = ({ classId, id, recordedMark }: StudentEntry, drafts: Drafts) =>
  shownOver(recordedMark, drafts[classId]?.[id]);

const isChanged = (student: StudentEntry, drafts: Drafts) => shownMark(student, drafts) !== student.recordedMark;

/** A mark that was taken back is kept as a draft too: it may already be on its way to the school. */
export function markStudent(drafts: Drafts, { classId, id, recordedMark }: StudentEntry, mark: StudentMark): Drafts {
  const ofClass = drafts[classId];
  return { ...drafts, [classId]: { ...ofClass, [id]: tapMark(recordedMark, ofClass?.[id], mark) } };
}

/** The drafts without the earlier ones, which have been sent or given up; what was marked since then stays. */
export function dropDrafts(drafts: Drafts, earlier: Drafts): Drafts {
  const newerMarks = (classId: string) =>
    Object.entries(drafts[classId] ?? {}).filter(([id, draft]) => draft !== earlier[classId]?.[id]);
  return Object.fromEntries(Object.keys(drafts).map((classId) => [classId, Object.fromEntries(newerMarks(classId))]));
}

type Lift = (draft: DraftMark, sent: StudentMark) => DraftMark;
/** What was marked while its class was on its way stands over what the school has taken. */
export const overTaken: Lift = ({ mark }, sent) => ({ mark, over: sent });
/** Nobody knows whether the school has taken it. */
export const overDoubtful: Lift = ({ doubtful = [], ...draft }, sent) => ({ ...draft, doubtful: [...doubtful, sent] });

/** The drafts over the marks of a class that have been sent. */
export function liftDrafts(drafts: Drafts, { id: classId, marks }: ChangedClass, lift: Lift): Drafts {
  const lifted = marks.flatMap(({ student_id: id, status }) => {
    const draft = drafts[classId]?.[id];
    return draft ? [[id, lift(draft, status)]] : [];
  });
  return { ...drafts, [classId]: { ...drafts[classId], ...Object.fromEntries(lifted) } };
}

/** Whether the school has recorded what was sent of a class. */
export const hasMarks = (students: StudentEntry[], { marks }: ChangedClass) =>
  marks.every(({ student_id, status }) =>
    students.some(({ id, recordedMark }) => isSameId(id, student_id) && recordedMark === status),
  );

/** The students of a class once the school has taken its marks. */
export const recordMarks = (students: StudentEntry[], { marks }: ChangedClass): StudentEntry[] =>
  students.map((student) => {
    const taken = marks.find(({ student_id: id }) => isSameId(id, student.id));
    return taken ? { ...student, recordedMark: taken.status } : student;
  });

/** Classes with numbers for ids come first and in their order, as the keys of an object do. */
export function changedClasses(classes: ClassEntry[], drafts: Drafts): ChangedClass[] {
  const changed = classes.map(({ id, name, students = [] }) => ({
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

export type RosterItem =
  | { kind: 'class'; schoolClass: ClassEntry }
  | { kind: 'found'; count: number; isWhole: boolean }
  | { kind: 'student'; student: StudentEntry; className?: string }
  | { kind: 'nobody' }
  /** There are students that have not come yet. */
  | { kind: 'missing' };

/** What the list shows: classes, the open one with its students, or whomever a search finds in all classes. */
export function rosterItems(classes: ClassEntry[], openClassId: string | undefined, query: string): RosterItem[] {
  if (classes.length === 0) return [];
  /** Below the students of these classes, or in their place. */
  const endOf = (shown: ClassEntry[], items: RosterItem[]): RosterItem[] => {
    if (shown.some(({ students }) => !students)) return [{ kind: 'missing' }];
    return items.length > 0 ? [] : [{ kind: 'nobody' }];
  };
  if (!query.trim()) {
    return classes.flatMap((schoolClass): RosterItem[] => {
      if (schoolClass.id !== openClassId) return [{ kind: 'class', schoolClass }];
      const items = (schoolClass.students ?? []).map((student): RosterItem => ({ kind: 'student', student }));
      return [{ kind: 'class', schoolClass }, ...items, ...endOf([schoolClass], items)];
    });
  }
  const found = classes.flatMap(({ name: className, students = [] }) =>
    students
      .filter(({ name, rollNo }) => isFoundBy(query, name, rollNo))
      .map((student): RosterItem => ({ kind: 'student', student, className })),
  );
  const isWhole = classes.every(({ students }) => students);
  return [{ kind: 'found', count: found.length, isWhole }, ...found, ...endOf(classes, found)];
}
