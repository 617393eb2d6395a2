import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { countEvents } from '@tests/countEvents';
import { press, pullToRefresh, renderScreen } from '@tests/screen';
import { onGlobalRefresh } from '@/core/session/authEvents';
import { AdminDashboardScreen } from './AdminDashboardScreen';

const LISTS = ['students', 'teachers', 'staff'] as const;
type List = (typeof LISTS)[number];

const pathOf = (list: List) => `/admin/leave-requests/${list}`;
const loadsOf = (list: List) => school.requestsTo(`GET ${pathOf(list)}/pending`).length;
const replyWith = (list: List, names: string[], total?: number) =>
  school.answer(`GET ${pathOf(list)}/pending`, {
    total_pending: total,
    requests: names.map((name, index) => ({ id: index + 1, name })),
  });
const globalRefreshes = countEvents(onGlobalRefresh);

const open = () => renderScreen(AdminDashboardScreen, undefined, { as: 'admin' });
const confirmWith = (remark: string, answer = 'Approve') => {
  fireEvent.changeText(screen.getByPlaceholderText('Enter remarks...'), remark);
  press(answer);
};

it('decides on what waits, and only with a remark', async () => {
  replyWith('students', ['Thiri', 'Min', 'Zwe', 'Ei', 'Su'], 12);
  replyWith('teachers', []);
  school.reply(`POST ${pathOf('students')}/1/approve`, 200, { success: true, message: 'Thiri may stay at home' });
  await open();
  expect(await screen.findByText('12 Pending')).toBeVisible();
  expect(screen.getAllByRole('button', { name: /^Approve (Thiri|Min|Zwe|Ei|Su)$/ })).toHaveLength(3);
  expect(screen.getByText('No pending requests')).toBeVisible();

  press('Approve Thiri');
  confirmWith('   ');
  expect(screen.getByText('Please enter remarks')).toBeVisible();
  replyWith('students', ['Min'], 11);
  confirmWith(' ok ');
  expect(await screen.findByText('11 Pending')).toBeVisible();
  expect(school.requestsTo(`POST ${pathOf('students')}/1/approve`).map(({ body }) => body)).toEqual([
    { remarks: 'ok' },
  ]);
  expect(alerts()).toEqual([['Success', 'Thiri may stay at home']]);
  expect(LISTS.map(loadsOf)).toEqual([2, 1, 1]);
});

it('takes one decision at a time, and knows a teacher from a staff member with the same id', async () => {
  replyWith('teachers', ['Daw Nilar']);
  replyWith('staff', ['Ko Htun']);
  const answer = school.hold(`POST ${pathOf('staff')}/1/reject`);
  school.reply(`POST ${pathOf('staff')}/1/reject`, 200, { success: true });
  // What was decided leaves the list, even if that cannot be loaded again.
  await open();
  await screen.findByText('Ko Htun');
  school.reply(`GET ${pathOf('staff')}/pending`, 422, {});

  press('Reject Ko Htun');
  confirmWith('No', 'Reject');
  press('Approve Daw Nilar');
  expect(screen.getByText('Reject Leave Request')).toBeVisible();
  answer();
  await waitFor(() => expect(screen.queryByText('Ko Htun')).not.toBeOnTheScreen());
  expect(alerts()).toEqual([['Success', 'Leave request rejected successfully']]);
  expect(screen.getByRole('button', { name: 'Approve Daw Nilar' })).toBeEnabled();
  expect(screen.queryByText('Approve Leave Request')).toBeNull();
});

it('loads a list again when nobody knows whether the decision was taken', async () => {
  replyWith('students', ['Thiri']);
  school.drop(`POST ${pathOf('students')}/1/approve`);
  await open();
  await screen.findByText('Thiri');
  press('Approve Thiri');
  replyWith('students', []);
  confirmWith('ok');
  await waitFor(() => expect(screen.queryByText('Thiri')).not.toBeOnTheScreen());
  expect(alerts()).toEqual([['Error', expect.stringMatching(/^Could not confirm/)]]);
});

it('says of each list whether it is empty or could not be loaded', async () => {
  school.reply(`GET ${pathOf('students')}/pending`, 200, { success: false });
  school.reply(`GET ${pathOf('teachers')}/pending`, 404, {});
  replyWith('staff', ['Ko Htun']);
  await open();
  expect(await screen.findByText('Could not load leave requests.')).toBeVisible();
  expect(screen.getByText('No pending requests')).toBeVisible();
  expect(['-- Pending', '0 Pending', '1 Pending'].filter((text) => screen.queryByText(text))).toHaveLength(3);
  replyWith('students', ['Thiri']);
  press('Retry');
  expect(await screen.findByText('Thiri')).toBeVisible();
  expect(alerts()).toEqual([]);

  school.reply(`GET ${pathOf('students')}/pending`, 422, {});
  const loads = LISTS.map(loadsOf);
  await pullToRefresh();
  await waitFor(() => expect(globalRefreshes()).toBe(1));
  expect(LISTS.map(loadsOf)).toEqual(loads.map((count) => count + 1));
  expect(screen.getByText('Thiri')).toBeVisible();
});
