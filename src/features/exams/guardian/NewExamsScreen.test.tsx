import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { pause } from '@tests/clock';
import { press, pullToRefresh, renderScreen } from '@tests/screen';
import { Pressable } from 'react-native';
import { useStudentContext } from '@/core/account/StudentContext';
import { writeCardDate, writeSheetDate, writeSubjectScore } from './guardianExamRules';
import { NewExamsScreen } from './NewExamsScreen';

const EXAMS = 'GET /guardian/exams';
const DETAIL = 'GET /guardian/exams/5';
const answer = (route: string, data: unknown) => school.answer(route, data);
const open = () => renderScreen(NewExamsScreen, undefined, { as: 'guardian' });
const showTab = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));

const result = { id: 5, title: 'Algebra', status: 'resulted', obtained_marks: 45, total_marks: 50, rank: 0, grade: '' };

it('shows a result, and in its sheet what the list knows when the detail is missing', async () => {
  school.reply(DETAIL, 422, {});
  await open();
  answer(EXAMS, [result]);
  showTab('Results');
  expect(await screen.findByText('45/50')).toBeVisible();
  for (const text of ['Rank', 'Grade', 'Non-auto']) expect(screen.queryByText(text)).toBeNull();
  expect(school.requestsTo(EXAMS).at(-1)?.query).toEqual({ student_id: '1035', status: 'resulted' });

  press(/Algebra/);
  for (const text of ['90%', '50 marks', 'Results Ready']) expect(await screen.findByText(text)).toBeVisible();
  expect(school.requestsTo(DETAIL)[0]?.query).toEqual({ student_id: '1035' });
});

it.each([
  [null, 'Auto-graded'],
  ['U Ba', 'Non-auto'],
])('shows the subjects of an exam that was graded by %s', async (gradedBy, text) => {
  answer(EXAMS, [{ ...result, status: 'ongoing', type: 'Oral' }]);
  answer(DETAIL, { 'Graded By': gradedBy, subjects: [{ id: 1, name: 'Geometry', start_time: '9:00', score: 3 }] });
  await open();
  expect(await screen.findByText('Pending')).toBeVisible();
  press(/Algebra/);
  for (const shown of ['Exam • —', '9:00', text]) expect(await screen.findByText(shown)).toBeVisible();
  expect(screen.queryByText('Score')).toBeNull();
});

it('never takes a failed load for an empty list', async () => {
  const release = school.hold(EXAMS);
  school.reply(EXAMS, 422, {});
  await open();
  expect(await screen.findByText('Loading exams...')).toBeVisible();
  release();
  expect(await screen.findByText('Failed to load exams')).toBeVisible();
  answer(EXAMS, []);
  press('Retry');
  expect(await screen.findByText('No exams available')).toBeVisible();
  answer(EXAMS, [result]);
  await pullToRefresh();
  school.reply(EXAMS, 422, {});
  await pullToRefresh();
  await waitFor(() => expect(alerts()).toEqual([['Error', 'Failed to load exams']]));
  expect(screen.getByText('Algebra')).toBeVisible();
});

function ScreenWithChildren() {
  const { students, setSelectedStudent } = useStudentContext();
  return (
    <>
      <NewExamsScreen />
      {students.map((child) => (
        <Pressable key={child.id} role="button" aria-label={`${child.id}`} onPress={() => setSelectedStudent(child)} />
      ))}
    </>
  );
}

it("closes one child's exam when another child is chosen", async () => {
  await renderScreen(ScreenWithChildren, undefined, { as: 'guardian' });
  await screen.findByText('Final exams');
  showTab('Results');
  fireEvent.press(await screen.findByText('First monthly test'));
  expect(await screen.findByText('Results by Subject')).toBeVisible();
  press('1003');
  expect(await screen.findByText('Reading test')).toBeVisible();
  await waitFor(() => expect(screen.queryByText('Results by Subject')).toBeNull());
  expect(screen.queryByText('First monthly test')).toBeNull();
  press('1035');
  expect(await screen.findByText('First monthly test')).toBeVisible();
  await pause();
  expect(screen.queryByText('Results by Subject')).toBeNull();
});

it('writes dates and scores', () => {
  expect([writeCardDate('2026-03-20'), writeSheetDate('2026-03-20'), writeSheetDate('soon')]).toEqual([
    'Fri, Mar 20',
    'Mar 20, 2026',
    '—',
  ]);
  const scores = [
    { score: 0, total_marks: 0 },
    { score: undefined, total_marks: 50 },
    { score: 12.5, total_marks: 100 },
  ];
  expect(scores.map(writeSubjectScore)).toEqual(['0', '—', '13%']);
});
