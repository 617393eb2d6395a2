import { act, screen, waitFor } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { press, renderScreen } from '@tests/screen';
import { signInAs } from '@tests/signInAs';
import { ownedStore } from '@/core/session/ownedStore';
import { HomeworkCollectionScreen } from './HomeworkCollectionScreen';

const STUDENTS = 'GET /teacher/classes/13/students';
const COLLECT = 'POST /teacher/homework/5/collect';
const UNCOLLECT = 'POST /teacher/homework/5/uncollect';
const PUBLISH = 'POST /teacher/homework/5/publish-results';
const DRAFT = '@homework-collection:5';

const answerStudents = (...students: object[]) =>
  school.reply(STUDENTS, 200, { success: true, data: { students: [...students, null] } });
const openCollection = async (params: object = { homeworkId: '5', classId: '13' }) => {
  await renderScreen(HomeworkCollectionScreen, params, { as: 'teacher' });
  await screen.findByText('Thiri');
};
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
  expect(screen.getByRole('button', { name: 'Thiri: Collected' })).toBeSelected();
  expect(screen.getByRole('button', { name: 'Ye Yint: Collected' })).not.toBeSelected();
  press('Ye Yint: Not Collected');

  school.reply(COLLECT, 200, { success: false });
  school.reply(UNCOLLECT, 200, { success: true });
  await save();
  await lastAlert('Error', 'Failed to save collection status\n\nMissing: Thiri');
  expect(school.requestsTo(PUBLISH)).toEqual([]);

  school.reply(COLLECT, 200, { success: true });
  school.reply(PUBLISH, 422, { missing_student_ids: ['2', 9] });
  const reason = 'Collect or uncollect each student in this class before publishing results.';
  await save();
  await lastAlert('Error', `${reason}\n\nMissing: Ye Yint`);
  school.reply(PUBLISH, 422, { message: 'Not yet', missing_student_ids: [2] });
  await save();
  await lastAlert('Error', 'Not yet\n\nMissing student IDs: 2');

  school.reply(PUBLISH, 200, { success: true });
  await save();
  await lastAlert('Success', 'Results published successfully.');
  expect(school.requestsTo(COLLECT).at(-1)?.body).toEqual({ student_id: 1 });
  expect(school.requestsTo(UNCOLLECT).at(-1)?.body).toEqual({ student_id: '2' });
  expect(await ownedStore.read(DRAFT)).toBeNull();
});

it('takes what is no draft, or that of another teacher, for none', async () => {
  await signInAs('both');
  await ownedStore.write(DRAFT, { 1: 'collected' });
  await signInAs('teacher');
  await ownedStore.write(DRAFT, ['collected', 'collected']);
  await openCollection();
  expect(screen.getByRole('button', { name: 'Thiri: Collected' })).not.toBeSelected();
  expect(screen.getByLabelText('Total Students: 2')).toBeVisible();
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
