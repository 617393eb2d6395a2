import { isFoundBy } from '@/components/isFoundBy';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import { compareDays } from '@/dates/calendar';
import { HOMEWORK_STATUSES, type HomeworkStatus } from './homeworkRules';
import type { GuardianHomeworkRecord, Homework, HomeworkRecord } from './homeworkTypes';

export const filterHomeworkByStatus = <Item extends Homework>(list: Item[], wanted: HomeworkStatus) =>
  list.filter(({ status }) => status === wanted);

export const filterHomeworkBySubject = (list: HomeworkRecord[], subjectId: RecordId) =>
  list.filter(({ subject_id }) => isSameId(subject_id, subjectId));

export const searchHomework = <Item extends Homework>(list: Item[], query: string) =>
  list.filter(({ title = '', description = '', subject = '' }) => isFoundBy(query, title, description, subject));

/** Days and time stamps sort as text. */
function sortByDay<Item>(list: Item[], dayOf: (item: Item) => string, isAscending: boolean) {
  const direction = isAscending ? 1 : -1;
  return [...list].sort((a, b) => direction * compareDays(dayOf(a), dayOf(b)));
}

/** What is due on no day counts as due last. */
export const sortHomeworkByDueDate = <Item extends Homework>(list: Item[], isAscending = true) =>
  sortByDay(list, ({ end_date }) => end_date || '9', isAscending);

export const sortHomeworkByCreationDate = (list: HomeworkRecord[], isAscending = false) =>
  sortByDay(list, ({ assigned_date, start_date }) => assigned_date || start_date || '', isAscending);

const sumOf = (numbers: number[]) => numbers.reduce((sum, number) => sum + number, 0);

const percentOf = (part = 0, whole = 0) => (whole > 0 ? Math.round((part / whole) * 100) : 0);

/** How much of a class has handed its work in, in per cent. */
export const getSubmissionProgress = ({ submission_count, total_students }: HomeworkRecord) =>
  percentOf(submission_count, total_students);

/** How much of what was handed in has been marked, in per cent. */
export const getGradingProgress = ({ graded_count, submission_count }: HomeworkRecord) =>
  percentOf(graded_count, submission_count);

export const getTabCounts = (list: Homework[]) =>
  Object.fromEntries(
    HOMEWORK_STATUSES.map((status) => [status, filterHomeworkByStatus(list, status).length]),
  ) as Record<HomeworkStatus, number>;

export function calculateHomeworkStatistics(list: (HomeworkRecord & { average_score?: number })[]) {
  const submitted = sumOf(list.map(({ submission_count = 0 }) => submission_count));
  const expected = sumOf(list.map(({ total_students = 0 }) => total_students));
  const scores = list.flatMap(({ average_score }) => average_score ?? []);
  return {
    total: list.length,
    byStatus: getTabCounts(list),
    submissionRate: percentOf(submitted, expected),
    averageScore: Math.round((sumOf(scores) / (scores.length || 1)) * 10) / 10,
  };
}

export function calculateGuardianHomeworkStatistics(list: GuardianHomeworkRecord[]) {
  const submitted = list.filter(({ submission }) => submission).length;
  return {
    total: list.length,
    submitted,
    pending: list.filter(({ can_submit, submission }) => can_submit && !submission).length,
    overdue: list.filter(({ is_overdue }) => is_overdue).length,
    completionRate: percentOf(submitted, list.length),
  };
}
