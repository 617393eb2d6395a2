import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { watchAppState } from '@tests/appState';
import { pause } from '@tests/clock';
import { press, renderScreen } from '@tests/screen';
import { PendingLeaveRequests } from './PendingLeaveRequests';
import { TEACHER_PENDING } from './pendingLists';
import { usePendingList } from './usePendingList';

const PENDING = 'GET /teacher/leave-requests/pending';
const aRow = (id: unknown, name: string) => ({
  id,
  name,
  initial: 'T',
  grade: 'Grade 5',
  type: 'Sick Leave',
  date: 'Today',
});
const answerWith = (...rows: object[]) => school.answer(PENDING, { requests: rows, total_pending: 7 });
const Home = () => <PendingLeaveRequests lists={[usePendingList(TEACHER_PENDING)]} />;

function reject(name: string) {
  press(`Reject ${name}`);
  fireEvent.changeText(screen.getByPlaceholderText('Enter remarks...'), 'No');
  press('Reject');
}

it('shows the first three and takes one decision at a time', async () => {
  answerWith(aRow(1, '<b>Thiri'), aRow(2, 'Min'), aRow(3, 'Zwe'), aRow(4, 'Ei'), aRow(5, 'Su'));
  const answer = school.hold('POST /teacher/leave-requests/1/reject');
  school.reply('POST /teacher/leave-requests/1/reject', 200, { success: true, message: 'ok' });
  await renderScreen(Home, undefined, { as: 'teacher' });
  expect(await screen.findByText('7 Pending')).toBeVisible();
  expect(screen.queryByText('Ei')).toBeNull();

  reject('bThiri');
  expect(screen.queryByRole('button', { name: 'Reject bThiri' })).toBeNull();
  expect(screen.getByRole('button', { name: 'Approve Min' })).toBeDisabled();
  answerWith(aRow(2, 'Min'));
  answer();
  await waitFor(() => expect(screen.queryByText('bThiri')).not.toBeOnTheScreen());
  // The second of two quick taps would decide on the request that has moved up.
  expect(screen.getByRole('button', { name: 'Approve Min' })).toBeDisabled();
  expect(alerts()).toEqual([['Success', 'Leave request rejected successfully']]);
  expect(school.requestsTo(PENDING)).toHaveLength(2);

  press('View All Requests');
  expect(await screen.findByText('Route StudentLeaveRequests')).toBeVisible();
});

it.each`
  id      | status | reply                                      | message
  ${1}    | ${422} | ${{ message: 'Too late' }}                 | ${'Failed to reject leave request'}
  ${1}    | ${200} | ${{ success: false, message: 'Too late' }} | ${'Too late'}
  ${null} | ${200} | ${{ success: true }}                       | ${'Invalid request ID'}
`('says "$message" of request $id after $status $reply', async ({ id, status, reply, message }) => {
  answerWith(aRow(id, 'Thiri'));
  school.reply('POST /teacher/leave-requests/1/reject', status, reply);
  await renderScreen(Home, undefined, { as: 'teacher' });
  await screen.findByText('Thiri');
  reject('Thiri');
  await waitFor(() => expect(alerts()).toEqual([['Error', message]]));
  await pause();
  expect(screen.getByText('Thiri')).toBeVisible();
});

it('names over another page whose request it has decided', async () => {
  answerWith(aRow(1, 'Thiri'));
  school.reply('POST /teacher/leave-requests/1/reject', 200, { success: true });
  const answer = school.hold('POST /teacher/leave-requests/1/reject');
  await renderScreen(Home, undefined, { as: 'teacher' });
  await screen.findByText('Thiri');
  reject('Thiri');
  press('View All Requests');
  answer();
  await waitFor(() => expect(alerts()).toEqual([['Success', 'Leave request rejected successfully\n\nThiri']]));
});

it('never says that nothing waits when it does not know', async () => {
  school.reply(PENDING, 422, {});
  await renderScreen(Home, undefined, { as: 'teacher' });
  expect(await screen.findByText('Could not load leave requests.')).toBeVisible();
  expect(screen.getByText('-- Pending')).toBeVisible();
  school.answer(PENDING, { requests: [] });
  press('Retry');
  expect(await screen.findByText('No pending requests')).toBeVisible();
  expect(screen.getByText('0 Pending')).toBeVisible();
});

it('knows on return what was decided elsewhere', async () => {
  const changeAppState = watchAppState();
  answerWith(aRow(1, 'Thiri'), aRow(2, 'Min'));
  await renderScreen(Home, undefined, { as: 'teacher' });
  await screen.findByText('Thiri');
  answerWith(aRow(2, 'Min'));
  await changeAppState('background');
  await changeAppState('active');
  await waitFor(() => expect(screen.queryByText('Thiri')).not.toBeOnTheScreen());
});
