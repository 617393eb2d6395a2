import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { alerts, pressInAlert } from '@tests/alerts';
import { watchAppState } from '@tests/appState';
import { pause } from '@tests/clock';
import { press, pullToRefresh, renderScreen } from '@tests/screen';
import { type TeacherHomeworkProps, TeacherHomeworkScreen } from './TeacherHomeworkScreen';

const LIST = 'GET /teacher/homework';
const DELETE = 'DELETE /teacher/homework/7/delete';

const answer = (...list: object[]) => {
  const homework = list.map((one) => ({ id: 7, homework_type: 'regular', ...one }));
  school.answer(LIST, { homework });
};

let navigation: TeacherHomeworkProps['navigation'];
function ObservedScreen(props: TeacherHomeworkProps) {
  navigation = props.navigation;
  return <TeacherHomeworkScreen {...props} />;
}
const openList = (params?: object) => renderScreen(ObservedScreen, params, { as: 'teacher' });
const showTab = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));

it('loads once when it opens, and again with each return, which brings the wanted tab back', async () => {
  watchAppState();
  answer({ title: 'Map' }, { id: 8, title: 'Poem', status: 'completed' });
  await openList({ initialTab: 'completed', class_id: '13', subject_id: '' });
  await screen.findByText('Poem');
  showTab('Upcoming');
  expect(screen.getByText('Map')).toBeVisible();
  await pause();
  expect(school.requestsTo(LIST).map(({ query }) => query)).toEqual([{ status: 'all', class_id: '13' }]);

  press('Create Homework');
  expect(await screen.findByText('Route CreateHomework')).toBeVisible();
  school.reply(LIST, 422, {});
  await act(async () => navigation.goBack());
  expect(await screen.findByText('Failed to load homework')).toBeVisible();
  expect(screen.queryByText('Create Homework')).toBeNull();
  answer({ title: 'Letter', status: 'completed' });
  press('Retry');
  expect(await screen.findByText('Letter')).toBeVisible();
  expect(school.requestsTo(LIST)).toHaveLength(3);
});

it.each([
  [200, { success: false, message: 'Locked' }, 'Error', 'Locked', 1],
  [422, { success: false, message: 'Locked' }, 'Error', 'Failed to delete homework. Please try again.', 1],
  [404, {}, 'Error', 'Failed to delete homework. Please try again.', 2],
  [200, { success: true }, 'Success', 'Homework deleted successfully.', 2],
])('deletes what has not begun, when that is confirmed: %i %j', async (status, body, title, message, loads) => {
  school.reply(DELETE, status, body);
  answer({ title: 'Map' }, { id: 8, title: 'Poem', status: 'ongoing' });
  await openList();
  await screen.findByText('Map');
  press('Delete: Map');
  pressInAlert('Cancel');
  await pause();
  expect(school.requestsTo(DELETE)).toEqual([]);

  // As a screen reader does it, which cannot swipe.
  fireEvent(screen.getByRole('button', { name: /^Map/ }), 'accessibilityAction');
  await act(async () => pressInAlert('Delete'));
  await waitFor(() => expect(alerts().at(-1)).toEqual([title, message]));
  await waitFor(() => expect(school.requestsTo(LIST)).toHaveLength(loads));
  expect(screen.getByText('Map')).toBeVisible();
  showTab('Ongoing');
  expect(screen.queryByText('Delete')).toBeNull();
});

it('asks for all classes that share a homework whether it is to be deleted', async () => {
  const map = { title: 'Map', grade: 'Grade 5' };
  answer({ ...map, class: 'A' }, { ...map, id: '7', class: 'B' }, { id: 8, title: 'Poem', class: 'C' });
  await openList();
  await screen.findByText('Poem');
  for (const button of screen.getAllByRole('button', { name: 'Delete' }).slice(1)) fireEvent.press(button);
  const question = 'Are you sure you want to delete this homework? This action cannot be undone.';
  expect(alerts().map(([, text]) => text)).toEqual([`${question}\n\nGrade 5 A, Grade 5 B`, question]);
});

it('opens the homework that a notification speaks of, once', async () => {
  answer({ title: 'Map' });
  await openList({ homeworkId: '8' });
  await screen.findByText('Map');
  answer({ id: 8, title: 'Poem', status: 'ongoing' });
  await act(async () => navigation.navigate('ScreenUnderTest' as 'TeacherHomework', { homeworkId: 8 }));
  expect(await screen.findByText('Homework Details')).toBeVisible();
  expect(screen.getByRole('tab', { name: 'Ongoing', hidden: true })).toBeSelected();
  for (const button of screen.getAllByRole('button', { name: 'Close' })) fireEvent.press(button);
  await pullToRefresh();
  await waitFor(() => expect(screen.queryByText('Homework Details')).toBeNull());
});
