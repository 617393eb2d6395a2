import { act, screen, waitFor } from '@testing-library/react-native';
import { alerts, pressInAlert } from '@tests/alerts';
import { press, renderScreen } from '@tests/screen';
import { logout } from '@/core/account/session';
import { hasDraft } from '@/core/session/useDraft';
import { HomeworkCollectionScreen } from './HomeworkCollectionScreen';

const STUDENTS = 'GET /teacher/classes/13/students';
const COLLECT = 'POST /teacher/homework/5/collect';
const UNCOLLECT = 'POST /teacher/homework/5/uncollect';
const PUBLISH = 'POST /teacher/homework/5/publish-results';

const answerStudents = (...students: object[]) => school.answer(STUDENTS, { students: [...students, null] });
const openCollection = async (homeworkId: string | number = '5', as = 'teacher') => {
  await renderScreen(HomeworkCollectionScreen, { homeworkId, classId: '13' }, { as });
  await screen.findByText('Thiri');
};
const marks = () =>
  screen
    .queryAllByRole('button', { selected: true })
    .map(({ props }) => props['aria-label'] ?? props.accessibilityLabel);
const save = () => act(async () => press('Save Collection'));
const lastAlert = (title: string, message: string) => waitFor(() => expect(alerts().at(-1)).toEqual([title, message]));

beforeEach(() => answerStudents({ id: 1, name: 'Thiri', roll_no: 4 }, { id: '2', name: 'Ye Yint', avatar: 'YY' }));

it('keeps the marks until they are published with the results', async () => {
  await openCollection();
  press('Thiri: Collected');
  press('Ye Yint: Collected');
  press('Ye Yint: Collected');
  await save();
  const undecided = 'Please collect or uncollect every student before publishing results.\n\nMissing: Ye Yint';
  expect(alerts()).toEqual([['Error', undecided]]);

  screen.unmount();
  await openCollection();
  expect(marks()).toEqual(['Thiri: Collected']);
  press('Ye Yint: Not Collected');

  school.reply(COLLECT, 200, { success: false });
  school.reply(UNCOLLECT, 200, { success: true });
  await save();
  await lastAlert('Error', 'Failed to save collection status\n\nMissing: Thiri');
  expect(school.requestsTo(PUBLISH)).toEqual([]);

  school.reply(COLLECT, 200, { success: true });
  school.reply(PUBLISH, 422, { missing_student_ids: [2, 9] });
  const reason = 'Collect or uncollect each student in this class before publishing results.';
  await save();
  await lastAlert('Error', `${reason}\n\nMissing: Ye Yint`);
  school.reply(PUBLISH, 422, { message: 'Not yet', missing_student_ids: [9] });
  await save();
  await lastAlert('Error', 'Not yet\n\nMissing student IDs: 9');

  school.reply(PUBLISH, 200, { success: true });
  const answerLate = school.hold(PUBLISH);
  press('Save Collection');
  // Nobody would send a change that is made now.
  expect(screen.getByRole('button', { name: 'Thiri: Not Collected' })).toBeDisabled();
  answerLate();
  await lastAlert('Success', 'Results published successfully.');
  expect(school.requestsTo(COLLECT).at(-1)?.body).toEqual({ student_id: 1 });
  expect(school.requestsTo(UNCOLLECT).at(-1)?.body).toEqual({ student_id: '2' });
  // The phone may end the app before anybody has read it.
  expect(hasDraft('homework/collected/5')).toBe(false);
  // There is nothing to go back to.
  jest.spyOn(console, 'error').mockImplementation();
  act(() => pressInAlert('OK'));
  screen.unmount();
  await openCollection();
  expect(marks()).toEqual([]);
});

it('publishes once, though answers are lost', async () => {
  await openCollection();
  press('Thiri: Collected');
  press('Ye Yint: Collected');
  school.reply(COLLECT, 501, {});
  await save();
  await lastAlert('Error', expect.stringMatching(/^Could not confirm/));
  expect(school.requestsTo(PUBLISH)).toEqual([]);

  school.reply(COLLECT, 200, { success: true });
  school.drop(PUBLISH);
  await save();
  await waitFor(() => expect(alerts()).toHaveLength(2));
  school.answer('GET /teacher/homework/5', { id: 5, results_published: 1 });
  await save();
  await lastAlert('Success', 'Results published successfully.');
  expect(school.requestsTo(PUBLISH)).toHaveLength(1);
});

it('lets no mark wait once another has waited in vain', async () => {
  const names = ['Thiri', 'Ye Yint', 'Nilar', 'Hla', 'Zaw', 'Su'];
  answerStudents(...names.map((name, id) => ({ id, name })));
  await openCollection();
  for (const name of names) press(`${name}: Collected`);
  school.reply(COLLECT, 501, {});
  await save();
  await lastAlert('Error', expect.stringMatching(/^Could not confirm/));
  expect(school.requestsTo(COLLECT)).toHaveLength(4);
});

it('leaves results alone that are published already', async () => {
  await openCollection();
  press('Thiri: Collected');
  press('Ye Yint: Not Collected');
  school.answer('GET /teacher/homework/5', { id: 5, results_published: 1 });
  await save();
  await lastAlert('Error', 'The results have already been published');
  expect([...school.requestsTo(COLLECT), ...school.requestsTo(UNCOLLECT)]).toEqual([]);
});

it.each([
  [422, 'Success', 'Results published successfully.'],
  [503, 'Error', expect.stringMatching(/^Could not confirm/)],
])('sends the marks of another class with the same homework too: %i', async (status, title, text) => {
  await openCollection();
  press('Thiri: Collected');
  press('Ye Yint: Not Collected');
  screen.unmount();
  answerStudents({ id: 3, name: 'Thiri' });
  await openCollection();
  press('Thiri: Collected');
  school.reply(COLLECT, 200, { success: true });
  // Ye Yint may have left the school.
  school.reply(UNCOLLECT, status, {});
  school.reply(PUBLISH, 200, { success: true });
  await save();
  await lastAlert(title, text);
  expect(school.requestsTo(COLLECT).map(({ body }) => body)).toEqual([{ student_id: 3 }, { student_id: '1' }]);
  expect(school.requestsTo(UNCOLLECT)[0]?.body).toEqual({ student_id: '2' });
  expect(school.requestsTo(PUBLISH)).toHaveLength(title === 'Success' ? 1 : 0);
});

it('keeps the marks of each homework and each teacher apart', async () => {
  await openCollection();
  press('Thiri: Collected');
  screen.unmount();
  await openCollection('6');
  expect(marks()).toEqual([]);
  expect(screen.getByLabelText('Total Students: 2')).toBeVisible();
  await logout();
  await openCollection('5', 'both');
  expect(marks()).toEqual([]);
  await logout();
  await openCollection(5);
  await waitFor(() => expect(marks()).toEqual(['Thiri: Collected']));
});

it.each([
  [422, {}],
  [200, { success: false }],
])('never publishes for a class that did not come: %i %j', async (status, body) => {
  school.reply(STUDENTS, status, body, 1);
  await renderScreen(HomeworkCollectionScreen, { homeworkId: '5', classId: '13' }, { as: 'teacher' });
  expect(await screen.findByText('Failed to load collection data')).toBeVisible();
  expect(alerts()).toEqual([['Error', 'Failed to load collection data']]);
  expect(screen.queryByText('Save Collection')).toBeNull();
  press('Retry');
  expect(await screen.findByText('Save Collection')).toBeVisible();

  await renderScreen(HomeworkCollectionScreen, { homeworkId: '5' }, { as: 'teacher' });
  expect(await screen.findByText('No data available')).toBeVisible();
});
