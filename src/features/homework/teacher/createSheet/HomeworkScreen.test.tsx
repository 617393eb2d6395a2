import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { alerts, pressInAlert } from '@tests/alerts';
import { setToday } from '@tests/clock';
import { press, renderScreen } from '@tests/screen';
import { hasDraft } from '@/core/session/useDraft';
import { HomeworkScreen } from './HomeworkScreen';

const CREATE = 'POST /teacher/homework';

beforeEach(() => setToday(new Date(2026, 2, 10, 12)));
afterEach(() => jest.useRealTimers());

const pressField = (name: string) => press(new RegExp(`^${name}`));

it('sets homework for whole days, once, though the answer is lost', async () => {
  const schoolClass = { id: 13, name: 'B', grade: 'Grade 5' };
  const subjects = ['Mathematics', 'Geometry'].map((name, id) => ({ id, name, classes: [schoolClass] }));
  school.answer('GET /teacher/subjects', { subjects });
  await renderScreen(HomeworkScreen, { initialTab: 'none', class_id: '', homeworkId: 'none' }, { as: 'teacher' });
  await screen.findByText('Multiplying fractions');
  expect(screen.queryByRole('button', { name: 'Delete' })).toBeNull();

  press('Create Homework');
  fireEvent.changeText(await screen.findByLabelText('Title'), 'Map');
  pressField('Subject');
  press('Geometry');
  // Both subjects are taught there.
  pressField('Class');
  press('Grade 5 B (Grade 5)');
  pressField('Start Date');
  expect(screen.getByRole('button', { name: '10 March 2026' })).toBeDisabled();
  press('11 March 2026');
  pressField('End Date');
  press('11 March 2026');
  school.lose(CREATE);
  const submit = screen.getAllByRole('button', { name: 'Create Homework' }).at(-1);
  for (let taps = 0; taps < 2; taps++) fireEvent.press(submit as never);
  await waitFor(() => expect(alerts()).toEqual([['Success', 'Homework created successfully']]));
  expect(school.requestsTo(CREATE).map(({ body }) => body)).toEqual([
    expect.objectContaining({
      name: 'Map',
      class_id: '13',
      subject_id: '1',
      online_answer: 'true',
      start_date_time: '2026-03-11T00:00:00',
      end_date_time: '2026-03-11T23:59:00',
    }),
  ]);
  expect(hasDraft('homework/newInSheet')).toBe(false);
  await act(async () => pressInAlert('OK'));
  await waitFor(() => expect(screen.queryByLabelText('Title')).toBeNull());
  expect(await screen.findByText('Map')).toBeVisible();
});
