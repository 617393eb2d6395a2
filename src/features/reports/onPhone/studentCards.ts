import { ownedStore } from '@/core/session/ownedStore';
import type { RecordId } from '@/core/session/types';
import { parsePercentInput } from '../shared/gradeScale';

/** On the phone only: no school knows these subjects. */
export const REPORT_CARD_SUBJECTS = [
  'myanmar',
  'english',
  'mathematics',
  'science',
  'computing',
  'social',
  'pe',
  'music',
  'art',
  'chinese',
] as const;

/** A student's month. Subjects without a mark are not in it. */
export type StudentCard = {
  scores: { subjectId: string; percentage: number }[];
  attendancePercentage?: number;
  comment?: string;
};

type CardsByMonth = Record<string, StudentCard>;
const keyOf = (studentId: RecordId) => `studentReportCards:${studentId}`;

/** All cards of a student, by month. */
export const getStudentReportCardEntries = async (studentId: RecordId): Promise<CardsByMonth> =>
  (await ownedStore.read<CardsByMonth>(keyOf(studentId))) ?? {};

const listeners = new Set<() => void>();

/** The listener is called after each save, until the returned function is. */
export function subscribeReportCardStore(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export const studentCards = {
  read: async (studentId: RecordId, month: string) => (await getStudentReportCardEntries(studentId))[month],
  async write(studentId: RecordId, month: string, card: StudentCard) {
    await ownedStore.change<CardsByMonth>(keyOf(studentId), (last) => ({ ...last, [month]: card }));
    // The card has been saved, whatever they make of it.
    await Promise.allSettled([...listeners].map(async (listener) => listener()));
  },
};

/** With one decimal; nothing where there are no marks. */
export function averageOf(percentages: number[]): string {
  if (percentages.length === 0) return '';
  const average = percentages.reduce((sum, percentage) => sum + percentage, 0) / percentages.length;
  return (Math.round(average * 10) / 10).toFixed(1);
}

/** By a subject's id, "attendance" and "comment": what the form shows. */
export type CardTexts = Record<string, string>;

export const toScores = (texts: CardTexts): StudentCard['scores'] =>
  REPORT_CARD_SUBJECTS.flatMap((subjectId) => {
    const percentage = parsePercentInput(texts[subjectId] ?? '');
    return percentage === null ? [] : { subjectId, percentage };
  });

export const toTexts = ({ scores, attendancePercentage, comment }: StudentCard): CardTexts => ({
  ...Object.fromEntries(scores.map(({ subjectId, percentage }) => [subjectId, String(percentage)])),
  attendance: String(attendancePercentage ?? ''),
  comment: comment ?? '',
});
