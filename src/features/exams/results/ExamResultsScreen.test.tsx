import { screen } from '@testing-library/react-native';
import { press, pullToRefresh, renderScreen } from '@tests/screen';
import { ExamResultsScreen } from './ExamResultsScreen';
import { writeResultDate, writeScore } from './resultRules';

const RESULTS = 'GET /teacher/exams/7/results/detailed';
const open = (params?: object) => renderScreen(ExamResultsScreen, params, { as: 'teacher' });

const report = {
  exam: { grade: 'Grade 5', title: 'Algebra', max_marks: 50 },
  statistics: { total_students: 30, pass_count: 0 },
  students: [
    { id: 1, name: 'Thiri', score: '42.5', grade: 'A', remark: 'Neat' },
    { id: 2, name: 'Zaw', status: 'fail', remark: '' },
  ],
};

it('shows the report as the school made it, and one remark at a time', async () => {
  school.answer(RESULTS, report);
  await open({ examId: '7' });
  expect(await screen.findByText('Grade 5 - Algebra')).toBeVisible();
  for (const label of ['Total: 30', 'Pass: 0', 'Fail: -']) expect(screen.getByLabelText(label)).toBeVisible();
  press(/Thiri/);
  expect(screen.getByText('Neat')).toBeVisible();
  press(/Zaw/);
  expect(screen.getByText('No remark available')).toBeVisible();
  expect(screen.queryByText('Neat')).toBeNull();

  school.reply(RESULTS, 422, {});
  await pullToRefresh();
  expect(await screen.findByText('Failed to load results')).toBeVisible();
  const answer = school.hold(RESULTS);
  press('Retry');
  expect(screen.getByText('Thiri')).toBeVisible();
  answer();
  expect(await screen.findByText('Failed to load results')).toBeVisible();
});

it.each([
  [{ examId: 7 }, 'No data available', { ...report, statistics: null }],
  [{ examId: 7 }, 'No data available', null],
  [undefined, 'Missing exam information', report],
])('says of %j: %s', async (params, text, data) => {
  school.answer(RESULTS, data);
  await open(params);
  expect(await screen.findByText(text)).toBeVisible();
});

it('writes scores and dates, as far as they can be read', () => {
  expect([84.5, 72.49, 0, undefined].map(writeScore)).toEqual(['85', '72', '0', '-']);
  expect(['2026-03-07', '2026-03-07T10:00:00', 'soon', ''].map(writeResultDate)).toEqual([
    '03-07-2026',
    '03-07-2026',
    '-',
    '-',
  ]);
});
