import {
  calculateGuardianHomeworkStatistics,
  calculateHomeworkStatistics,
  filterHomeworkBySubject,
  getGradingProgress,
  getSubmissionProgress,
  searchHomework,
  sortHomeworkByCreationDate,
  sortHomeworkByDueDate,
} from './homeworkLists';
import { toGuardianHomework, toHomeworkRecord } from './homeworkRecords';
import { readHomeworkItem } from './homeworkTypes';

const list = [
  { id: 1, title: 'Map', subject_id: 7, assigned_date: '2026-03-02', end_date_time: '2026-03-09 09:30:00' },
  { id: 2, title: 'Poem', subject_id: 8, assigned_date: '2026-03-04', status: 'ongoing', description: 'On a MAP' },
  { id: 3, subject: 'Art', subject_id: '7', assigned_date: '2026-03-03', due_date: '2026-03-08', status: 'ongoing' },
].map((item) => toHomeworkRecord(readHomeworkItem(item)));

it.each([
  ['of a subject', filterHomeworkBySubject(list, '7'), [1, 3]],
  ['found by a word', searchHomework(list, ' map '), [1, 2]],
  ['found by nothing', searchHomework(list, ' '), [1, 2, 3]],
  ['by when it is due', sortHomeworkByDueDate(list), [3, 1, 2]],
  ['by when it is due, backwards', sortHomeworkByDueDate(list, false), [2, 1, 3]],
  ['by when it was set', sortHomeworkByCreationDate(list), [2, 3, 1]],
])('lists homework %s', (_how, listed, ids) => {
  expect(listed.map(({ id }) => id)).toEqual(ids);
});

it('sums up what has come in of a class', () => {
  const submitted = [3, 20, 0];
  const scores = [78.5, 82.5];
  const marked = list.map((homework, index) => ({
    ...homework,
    total_students: 20,
    submission_count: submitted[index],
    graded_count: 1,
    average_score: scores[index],
  }));
  expect(marked.map(getSubmissionProgress)).toEqual([15, 100, 0]);
  expect(marked.map(getGradingProgress)).toEqual([33, 5, 0]);
  const byStatus = { upcoming: 1, ongoing: 2, completed: 0, results: 0 };
  expect(calculateHomeworkStatistics(marked)).toEqual({ total: 3, byStatus, submissionRate: 38, averageScore: 80.5 });
  expect(calculateHomeworkStatistics([])).toMatchObject({ total: 0, submissionRate: 0, averageScore: 0 });
});

it('sums up what a child has done', () => {
  const ofChild = [{ submission: {}, can_submit: true }, { can_submit: true, is_overdue: true }, {}].map((item) =>
    toGuardianHomework(item, 1035),
  );
  const counts = { total: 3, submitted: 1, pending: 1, overdue: 1, completionRate: 33 };
  expect(calculateGuardianHomeworkStatistics(ofChild)).toEqual(counts);
});
