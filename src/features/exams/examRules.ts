import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import { formatDateMedium } from '@/dates/writtenDates';
import type { Translate } from '@/i18n/i18n';
import type { ExamSummary } from './examTypes';

const UPCOMING_COLOR = '#F59E0B';
const EXAM_STATUS_COLORS: Record<string, string> = {
  upcoming: UPCOMING_COLOR,
  ongoing: '#3B82F6',
  completed: '#6366F1',
  results: '#22C55E',
};

/** Servers may know more states than the app has tabs for. */
export const examStatusColor = (status: string) => EXAM_STATUS_COLORS[status] ?? UPCOMING_COLOR;

/** A kind or a state of exams in the user's language, or as the server wrote it. */
export const examWord = (word: string, t: Translate) => t(`exams.${word.toLowerCase()}`, word);

/** "Mar 5, 2026", or "Mar 5, 2026 to Mar 9, 2026". */
export const writeExamDays = ({ start_date: start, end_date: end }: Pick<ExamSummary, 'start_date' | 'end_date'>) =>
  [...new Set([start, end])].flatMap((day) => (day ? formatDateMedium(day) : [])).join(' to ');

/** "09:00 - 11:00", or the one of the two that is known. */
export const writeTimes = (start: string, end: string) => [start, end].filter(Boolean).join(' - ');

/** The entry of the list that somebody asks for. Where nobody names a class, the exam's first will do. */
export function findExam(exams: ExamSummary[], examId: RecordId, classId?: RecordId) {
  const entries = exams.filter(({ id }) => isSameId(id, examId));
  const isClassNamed = !!classId && entries.some((entry) => entry.class_id);
  return isClassNamed ? entries.find((entry) => isSameId(entry.class_id, classId)) : entries[0];
}
