import { fireEvent, screen } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { press, pullToRefresh, renderScreen } from '@tests/screen';
import { readResultDetail } from '../../homeworkTypes';
import { HomeworkResultsScreen } from './HomeworkResultsScreen';
import { gradeOf, toClassResults } from './studentResults';

const DETAIL = 'GET /teacher/homework/5';
const answer = (data: object) => school.answer(DETAIL, data);

it('gives letters by the bare score', () => {
  const letters = [90, 89.9, 75, 60, 59, 50, 49, 0].map((score) => gradeOf(score).letter);
  expect(letters.join('')).toBe('ABBCDDFF');
});

it('puts the best first and what is missing last', () => {
  const students = [
    { id: 1, name: 'Waiting', status: 'late' },
    { id: 2, name: 'Handed in', status: 'SUBMITTED' },
    { id: 3, name: 'Unscored', status: 'Graded' },
    { id: 4, name: 'Second B', grade: 0 },
    { id: 5, name: 'Second A', grade: 0 },
    { id: 6, name: 'First', grade: 85, status: 'pending' },
    { id: 7, name: 'Handed in late', status: 'late', submitted_at: '5 March' },
  ];
  const { results, counts } = toClassResults(readResultDetail({ students }));
  const names = ['First', 'Second A', 'Second B', 'Unscored', 'Handed in', 'Handed in late', 'Waiting'];
  expect(results.map(({ name }) => name)).toEqual(names);
  expect(counts).toEqual({ total: 7, submitted: 6, pending: 1 });
  expect(toClassResults(readResultDetail({ students, total_students: 3, submitted_count: 4 })).counts.pending).toBe(0);
  expect(toClassResults(readResultDetail({ students, submitted_count: 0 })).counts).toMatchObject({
    submitted: 0,
    pending: 7,
  });
});

it('shows how each student did', async () => {
  const students = [
    { id: 1, name: 'Thiri', grade: 85, student_id: '4', submitted_at: '5 March', feedback: 'Well done' },
    { id: 2, name: 'Ye Yint', status: 'graded', submitted_at: '2026-03-05T14:05:00' },
    { id: 3, name: 'Su Myat' },
  ];
  answer({ title: 'Map', grade: 'Grade 5', class: 'B', subject: 'Art', students });
  await renderScreen(HomeworkResultsScreen, { homeworkId: '5' }, { as: 'teacher' });
  await screen.findByText('Thiri');
  const texts = ['Homework Results', 'Map', 'Grade 5 B • Art', '85', 'B', 'Not Submitted', 'Roll: 4'];
  for (const text of texts) expect(screen.getByText(text)).toBeVisible();
  expect(screen.getAllByText('Submitted')).toHaveLength(2);

  fireEvent.press(screen.getByText('Thiri'));
  for (const text of ['5 March', 'Well done']) expect(screen.getByText(text)).toBeVisible();
  fireEvent.press(screen.getByText('Ye Yint'));
  expect(screen.getByText('Mar 5, 2026, 2:05 PM')).toBeVisible();
  fireEvent.press(screen.getByText('Su Myat'));
  expect(screen.getByText('No remark available')).toBeVisible();
  expect(screen.queryByText('Well done')).toBeNull();

  school.reply(DETAIL, 422, { success: false, message: 'Closed' });
  await pullToRefresh();
  expect(alerts()).toEqual([['Error', 'Failed to load results']]);
  expect(screen.getByText('Thiri')).toBeVisible();
});

it('never takes a failed load for a fact about the class', async () => {
  answer({ title: 'Map', students: {} });
  school.reply(DETAIL, 404, {}, 1);
  await renderScreen(HomeworkResultsScreen, { homeworkId: 5 }, { as: 'teacher' });
  expect(await screen.findByText('Failed to load results')).toBeVisible();
  expect(screen.queryByText('Total')).toBeNull();
  press('Retry');

  await renderScreen(HomeworkResultsScreen, undefined, { as: 'teacher' });
  expect(await screen.findByText('No data available')).toBeVisible();
});
