import { screen } from '@testing-library/react-native';
import { press, pullToRefresh, renderScreen } from '@tests/screen';
import { GuardianHomeworkResultScreen } from './GuardianHomeworkResultScreen';
import { getGradeInfo } from './resultRules';

const RESULT = 'GET /guardian/homework/12/result';
const answer = (data: object) => school.answer(RESULT, data);
const openResult = (params?: object) => renderScreen(GuardianHomeworkResultScreen, params, { as: 'guardian' });

it.each([
  [45, 50, 'A+'],
  [89.9, 100, 'A'],
  [21, 30, 'B'],
  [60, 0, 'C'],
  [50, undefined, 'D'],
  [49.9, 100, 'F'],
  [0, 10, 'F'],
])('gives %s of %s the letter %s', (score, total, grade) => {
  expect(getGradeInfo(score, Number(total)).grade).toBe(grade);
});

it('tells of marks only what the school has said', async () => {
  const homework = { title: 'Map', start_date: '2026-03-05', end_date: 'in spring', total_marks: 0 };
  answer({ homework, student: { name: 'Thiri' }, grade: { score: 0, remark: 'Try again' } });
  await openResult({ homeworkId: 12, studentId: '' });
  await screen.findByText('Thiri');
  const texts = ['05/03/2026', 'in spring', 'Status: pending', 'Not Completed', 'out of 100', 'F', 'Fail', 'Try again'];
  for (const text of texts) expect(screen.getByText(text)).toBeVisible();
  expect(screen.queryByText('Collect Status')).toBeNull();
  expect(school.requestsTo(RESULT)[0]?.query).toEqual({ student_id: '1035' });

  answer({ homework });
  await pullToRefresh();
  expect(screen.getByText('Thiri')).toBeVisible();

  answer({
    homework,
    student: { name: 'Thiri' },
    submission: { status: 'Returned', collect_status: 0 },
    grade: { score: '', remark: 'Lost' },
  });
  await pullToRefresh();
  for (const text of ['Completed', 'uncollect']) expect(await screen.findByText(text)).toBeVisible();
  for (const text of ['Score', 'Lost']) expect(screen.queryByText(text)).toBeNull();
});

it.each([
  [{ homeworkId: '12', studentId: '1003' }, 1],
  [undefined, 0],
])('never takes a failed load for a fact about the child: %j', async (params, requests) => {
  answer({ homework: {} });
  await openResult(params);
  expect(await screen.findByText('Failed to load results')).toBeVisible();
  expect(screen.queryByText('Not Completed')).toBeNull();
  expect(school.requestsTo(RESULT).map(({ query }) => query.student_id)).toEqual(Array(requests).fill('1003'));
  answer({ homework: {}, student: { name: 'Thiri' } });
  press('Retry');
  if (requests) expect(await screen.findByText('Thiri')).toBeVisible();
});
