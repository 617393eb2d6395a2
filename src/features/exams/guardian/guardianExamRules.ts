import { parseDay } from '@/dates/calendar';
import { formatDateMedium, formatDateShort } from '@/dates/writtenDates';
import type { ExamStatus } from '../examTypes';
import type { GuardianExam, GuardianExamDetail, GuardianExamSubject } from './guardianExamTypes';

/** The tabs, in their order. */
export const GUARDIAN_TABS = ['upcoming', 'completed', 'results'] as const satisfies ExamStatus[];
export type GuardianTab = (typeof GUARDIAN_TABS)[number];

export const isGuardianTab = (status: string): status is GuardianTab => GUARDIAN_TABS.some((tab) => tab === status);

const WEEKDAYS = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'];

/** "Fri, Mar 20". */
export function writeCardDate(date: string) {
  const day = parseDay(date);
  return day ? `${WEEKDAYS[day.getDay()]}, ${formatDateShort(date)}` : '--';
}

/** "Mar 20, 2026". */
export const writeSheetDate = (date: string) => (parseDay(date) ? formatDateMedium(date) : '—');

/** In percent of the full marks, where those are known. */
export function writeSubjectScore({ score, total_marks: total }: Pick<GuardianExamSubject, 'score' | 'total_marks'>) {
  if (score === undefined) return '—';
  return total ? `${Math.round((score / total) * 100)}%` : String(score);
}

/** Without a detail the list's own item stands for the only subject. */
export const subjectsOf = (exam: GuardianExam, detail?: GuardianExamDetail): GuardianExamSubject[] =>
  detail?.subjects ?? [
    { ...exam, name: exam.subject || '—', total_marks: exam.total_marks ?? 0, score: exam.obtained_marks },
  ];
