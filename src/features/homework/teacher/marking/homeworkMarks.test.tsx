import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { press, renderScreen } from '@tests/screen';
import { logout } from '@/core/account/session';
import { GradingScreen } from './GradingScreen';
import { HomeworkGradingScreen } from './HomeworkGradingScreen';
import { SubmissionsListScreen } from './SubmissionsListScreen';

const DETAIL = 'GET /teacher/homework/5';
const SAVED = ['Success', 'Saved on this phone.'];

const students = [
  { id: 1, name: 'Thiri', student_id: '4', status: 'submitted', submitted_at: '5 March' },
  { id: 2, name: 'Zaw', grade: 92.5, feedback: 'Neat' },
  { id: 3, name: 'Hla' },
];
const answer = (change?: object, more?: object) =>
  school.answer(DETAIL, { title: 'Map', students: [{ ...students[0], ...change }, ...students.slice(1)], ...more });

type Page = Parameters<typeof renderScreen>[0];
const open = async (Screen: Page = HomeworkGradingScreen, { homeworkId = '5', as = 'teacher' } = {}) => {
  await renderScreen(Screen, { homeworkId }, { as });
  await screen.findByText('Hla');
};
const reopen = (...page: Parameters<typeof open>) => {
  screen.unmount();
  return open(...page);
};
const field = (name: string) => screen.getByLabelText(`${name}: Marks`);
const type = (name: string, text: string) => fireEvent.changeText(field(name), text);
const marks = () => students.map(({ name }) => field(name).props.value);
const save = async (button: string) => {
  press(button);
  await waitFor(() => expect(alerts().at(-1)).toEqual(SAVED));
};

beforeEach(() => answer());

it('keeps marks on the phone, the same for all pages, until the school has some', async () => {
  await open();
  expect(screen.getByText(/^Marks entered here stay on this phone\./)).toBeVisible();
  press('Save Grades');
  expect(alerts()).toEqual([['No Grades', 'Please enter at least one grade before saving.']]);
  type('Thiri', '85');
  type('Thiri', '850');
  expect(marks()).toEqual(['85', '92.5', '']);
  expect(screen.getByLabelText('Average: 88.8%')).toBeVisible();
  expect(screen.getAllByText('You')).toHaveLength(1);
  press('Zaw: Remark');
  expect(screen.getByText('Neat')).toBeVisible();
  press('Close');

  await reopen(GradingScreen);
  expect(field('Thiri').props.value).toBe('85');
  fireEvent.changeText(screen.getByLabelText('Hla: Remarks'), 'Ill');
  await save('Save All');

  await reopen(SubmissionsListScreen);
  for (const text of ['Grade: 85/100', 'Grade: 92.5', 'Remarks: Ill'])
    expect(await screen.findByText(text)).toBeVisible();
  expect(screen.getAllByText('Saved on this phone.')).toHaveLength(2);

  answer({ grade: 70 });
  await reopen();
  expect(marks()).toEqual(['70', '92.5', '']);
  expect(field('Thiri').props.editable).toBe(false);
});

it('forgets a mark that was cleared, and nobody else finds any', async () => {
  await open();
  type('Thiri', '85');
  await save('Save Grades');
  school.answer('GET /teacher/homework/6', { students });
  await reopen(HomeworkGradingScreen, { homeworkId: '6' });
  expect(marks()).toEqual(['', '92.5', '']);
  await act(() => logout());
  await reopen(HomeworkGradingScreen, { as: 'both' });
  expect(marks()).toEqual(['', '92.5', '']);
  await act(() => logout());

  await reopen();
  await waitFor(() => expect(marks()).toEqual(['85', '92.5', '']));
  type('Thiri', '');
  await save('Save Grades');
  await reopen();
  expect(marks()).toEqual(['', '92.5', '']);
});

it.each([
  [false, 'Pending: 1', 'Pending'],
  [true, 'Overdue: 1', 'Overdue'],
])('tells who has handed in nothing: overdue %j', async (is_overdue, count, status) => {
  answer({}, { is_overdue });
  await open(SubmissionsListScreen);
  for (const figure of ['Total: 3', 'Submitted: 2', count]) expect(screen.getByLabelText(figure)).toBeVisible();
  // Above the list, and on the student's card.
  expect(screen.getAllByText(status)).toHaveLength(2);
  press(/Thiri/);
  expect(await screen.findByText('Route HomeworkGrading {"homeworkId":"5"}')).toBeVisible();
});

it('names the class that was tapped, though the school names another', async () => {
  answer({}, { class: 'A' });
  const params = { homeworkId: 5, className: 'B' };
  await renderScreen(SubmissionsListScreen, params, { as: 'teacher' });
  fireEvent.press(await screen.findByText('Thiri'));
  expect(await screen.findByText(`Route HomeworkGrading ${JSON.stringify(params)}`)).toBeVisible();
  await renderScreen(HomeworkGradingScreen, params, { as: 'teacher' });
  expect(await screen.findByText('B - Map')).toBeVisible();
});

it.each([
  [HomeworkGradingScreen, 'Failed to load homework data'],
  [GradingScreen, 'Failed to load homework data'],
  [SubmissionsListScreen, 'Failed to load submissions'],
])('shows no homework that nobody names or the school refuses: %p', async (Screen, text) => {
  school.reply(DETAIL, 404, {});
  await renderScreen(Screen, { homeworkId: 5 }, { as: 'teacher' });
  expect(await screen.findByText(text)).toBeVisible();
  expect(alerts()).toEqual([['Error', text]]);
  await renderScreen(Screen, undefined, { as: 'teacher' });
  expect(await screen.findByText('No data available')).toBeVisible();
  expect(screen.queryByRole('button', { name: /^Save/ })).toBeNull();
});
