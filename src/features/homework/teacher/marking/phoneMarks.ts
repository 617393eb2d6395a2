import { ownedStore } from '@/core/session/ownedStore';
import type { RecordId } from '@/core/session/types';
import type { StudentResult } from '../results/studentResults';

/** What a teacher has given a student's homework. No server takes it from the app, so it stays on the phone. */
type PhoneMark = { marks?: string; remarks?: string };
/** By the student's id. */
export type PhoneMarks = Record<string, PhoneMark>;

/** Of every homework. */
export const MAX_MARKS = 100;

export const isEntered = ({ marks, remarks }: PhoneMark) => !!marks || !!remarks;

const keyOf = (homeworkId: RecordId) => `homeworkMarks:${homeworkId}`;

export const phoneMarks = {
  read: async (homeworkId: RecordId) => (await ownedStore.read<PhoneMarks>(keyOf(homeworkId))) ?? {},

  /** Who has neither marks nor a remark any more is left out. */
  add: (homeworkId: RecordId, typed: PhoneMarks) =>
    ownedStore.change<PhoneMarks>(keyOf(homeworkId), (last) =>
      Object.fromEntries(Object.entries(addTyped(last ?? {}, typed)).filter(([, mark]) => isEntered(mark))),
    ),
};

export const addTyped = (kept: PhoneMarks, typed: PhoneMarks): PhoneMarks =>
  Object.fromEntries(Object.keys({ ...kept, ...typed }).map((id) => [id, { ...kept[id], ...typed[id] }]));

/** A student's work. With a `score` the marks are the school's, else those of this phone. */
export type Submission = StudentResult & { marks: string };

export const toSubmission = (student: StudentResult, phoneMark: PhoneMark | undefined): Submission =>
  student.score === null ? { ...student, marks: '', ...phoneMark } : { ...student, marks: String(student.score) };
