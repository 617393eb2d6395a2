import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { pause } from '@tests/clock';
import { press, pullToRefresh, renderScreen } from '@tests/screen';
import { signInAs } from '@tests/signInAs';
import { Linking } from 'react-native';
import { client } from '@/core/http/client';
import { STORAGE_KEYS } from '@/core/session/config';
import { store } from '@/platform/store';
import {
  AdminStaffLeaveRequestsScreen,
  AdminStudentLeaveRequestsScreen,
  AdminTeacherLeaveRequestsScreen,
  StaffStudentLeaveRequestsScreen,
  StaffTeacherLeaveRequestsScreen,
  StudentLeaveRequestsScreen,
} from './LeaveReviewScreen';
import { leaveReviewService } from './leaveReviewService';

const { getRequests } = leaveReviewService;

const aRequest = (more: object = {}) => ({
  id: 7,
  student_name: 'Thiri Win',
  employee_name: 'Ko Nay Lin',
  grade: 'Grade 5 B',
  student_id: 'PGS-1',
  reason: 'Fever',
  start_date: '2026-03-02',
  end_date: '2026-03-03',
  duration: '2 days',
  type: 'Sick Leave',
  status: 'pending',
  submitted_by: 'Parent',
  avatar: '',
  ...more,
});
const listOfRequests = (requests: ReturnType<typeof aRequest>[], more: object = {}) => {
  const pending = requests.filter(({ status }) => status === 'pending').length;
  return { success: true, data: { requests, counts: { pending, approved: 0, rejected: 0 }, ...more } };
};
const showTab = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));
const remark = (text: string) => fireEvent.changeText(screen.getByPlaceholderText('Enter remarks...'), text);
const confirmWith = (name: 'Approve' | 'Reject') => {
  const buttons = screen.getAllByRole('button', { name });
  fireEvent.press(buttons[buttons.length - 1] as (typeof buttons)[number]);
};

it('lets a teacher answer what a guardian asked for, with a remark', async () => {
  await signInAs('guardian');
  const leave = { leave_type: 'sick', start_date: '2026-03-02', end_date: '2026-03-03', reason: 'A broken arm' };
  const { data: reply } = await client.post('/guardian/students/1035/leave-requests', leave);
  const decision = `POST /teacher/leave-requests/${reply.data.id}/approve`;
  await renderScreen(StudentLeaveRequestsScreen, undefined, { as: 'teacher' });
  await screen.findByText('A broken arm');

  fireEvent.press(screen.getAllByRole('button', { name: 'Approve' })[0] as never);
  remark('  ');
  confirmWith('Approve');
  expect(screen.getByText('Please enter remarks')).toBeVisible();
  remark(' ok ');
  confirmWith('Approve');

  await waitFor(() => expect(screen.queryByText('A broken arm')).not.toBeOnTheScreen());
  expect(school.requestsTo(decision).map(({ body }) => body)).toEqual([{ remarks: 'ok' }]);
  expect(alerts()).toEqual([['Success', 'Leave request approved successfully']]);
  showTab('Approved');
  expect(screen.getByText('A broken arm')).toBeVisible();
});

it.each`
  as           | Screen                             | list                                | message
  ${'teacher'} | ${StudentLeaveRequestsScreen}      | ${'/teacher/leave-requests'}        | ${undefined}
  ${'staff'}   | ${StaffStudentLeaveRequestsScreen} | ${'/staff/leave-requests/students'} | ${'Could not load student leave requests.'}
  ${'staff'}   | ${StaffTeacherLeaveRequestsScreen} | ${'/staff/leave-requests/teachers'} | ${'Could not load teacher leave requests.'}
  ${'admin'}   | ${AdminStaffLeaveRequestsScreen}   | ${'/admin/leave-requests/staff'}    | ${'Could not load teacher leave requests.'}
`('never takes a failed load of $list for an empty list', async ({ as, Screen, list, message }) => {
  school.reply(`GET ${list}`, 200, listOfRequests([aRequest()]));
  await renderScreen(Screen, undefined, { as });
  await screen.findByText('Fever');

  school.reply(`GET ${list}`, 422, {});
  await pullToRefresh();
  expect(await screen.findByText('Could not load leave requests.')).toBeVisible();
  expect(screen.queryByText('Fever')).toBeNull();
  expect(screen.getByLabelText('Pending: -')).toBeVisible();
  expect(alerts()).toEqual(message ? [['Error', message]] : []);

  school.reply(`GET ${list}`, 200, listOfRequests([aRequest()]));
  press('Retry');
  expect(await screen.findByText('Fever')).toBeVisible();
});

it('reads all pages of an administrator, or none', async () => {
  await renderScreen(AdminStudentLeaveRequestsScreen, undefined, { as: 'admin' });
  await screen.findAllByRole('button', { name: 'Approve' });
  const queries = school.requestsTo('GET /admin/leave-requests/students').map(({ query }) => query);
  expect(queries.length).toBeGreaterThan(2);
  expect(queries).toEqual(queries.map((_query, index) => ({ page: `${index + 1}`, per_page: '20' })));

  jest
    .spyOn(leaveReviewService, 'getRequests')
    .mockImplementation((path, page) => (page === 2 ? Promise.reject(new Error()) : getRequests(path, page)));
  await pullToRefresh();
  expect(alerts()).toEqual([['Error', 'Could not load student leave requests.']]);
  expect(screen.queryByRole('button', { name: 'Approve' })).toBeNull();
  expect(screen.getByLabelText('Pending: -')).toBeVisible();
});

it('lets an administrator decide on the first page while the others are on their way', async () => {
  let answer = () => {};
  const held = new Promise<void>((resolve) => {
    answer = resolve;
  });
  const ask = jest.spyOn(leaveReviewService, 'getRequests').mockImplementation(async (path, page) => {
    if (page === 2) await held;
    return getRequests(path, page);
  });
  await renderScreen(AdminStudentLeaveRequestsScreen, undefined, { as: 'admin' });
  const waiting = Number((await screen.findByLabelText(/^Pending: \d/)).props['aria-label'].split(' ').at(-1));
  expect(screen.getByLabelText('Loading...')).toBeVisible();
  const student = screen.getAllByText(/ • PGS-/)[0]?.props.children;
  fireEvent.press(screen.getAllByRole('button', { name: 'Approve' })[0] as never);
  remark('Yes');
  confirmWith('Approve');
  await screen.findByLabelText(`Pending: ${waiting - 1}`);

  await act(async () => answer());
  await waitFor(() => expect(ask).toHaveBeenCalledTimes(4));
  await pause();
  expect(screen.getByLabelText(`Pending: ${waiting - 1}`)).toBeVisible();
  expect(screen.queryByText(student)).toBeNull();
  expect(screen.queryByLabelText('Loading...')).toBeNull();
});

it('shows nobody as waiting again who was decided on while the first page was asked for', async () => {
  const path = '/admin/leave-requests/teachers';
  const waiting = [aRequest(), aRequest({ id: 8, reason: 'Wedding' })];
  const twoPages = { pagination: { last_page: 2 } };
  school.reply(`GET ${path}`, 200, listOfRequests(waiting, twoPages));
  school.reply(`POST ${path}/7/approve`, 422, {});
  school.reply(`POST ${path}/8/approve`, 200, { success: true });
  await renderScreen(AdminTeacherLeaveRequestsScreen, undefined, { as: 'admin' });
  await screen.findByText('Fever');
  const approve = async (index: number) => {
    await waitFor(() => expect(screen.getAllByRole('button', { name: 'Approve' })[index]).toBeEnabled());
    fireEvent.press(screen.getAllByRole('button', { name: 'Approve' })[index] as never);
    remark('Yes');
    confirmWith('Approve');
  };
  const answer = school.hold(`GET ${path}`);
  // After a refusal the list loads again.
  await approve(0);
  await waitFor(() => expect(school.requestsTo(`GET ${path}`)).toHaveLength(3));
  await approve(1);
  await waitFor(() => expect(screen.queryByText('Wedding')).toBeNull());
  school.hold(`GET ${path}`);
  answer();
  await waitFor(() => expect(school.requestsTo(`GET ${path}`)).toHaveLength(4));
  expect(screen.queryByText('Wedding')).toBeNull();
});

it('opens on the first status that has requests, and stays there', async () => {
  const list = 'GET /staff/leave-requests/students';
  const counts = { pending: 0, approved: 3, rejected: 1 };
  school.reply(list, 200, listOfRequests([aRequest({ status: 'APPROVED' })], { counts }));
  await renderScreen(StaffStudentLeaveRequestsScreen, undefined, { as: 'staff' });
  expect(await screen.findByText('Fever')).toBeVisible();

  school.reply(list, 200, listOfRequests([aRequest()]));
  await pullToRefresh();
  expect(screen.getByText('No approved leave requests')).toBeVisible();
});

it.each`
  reply                                                     | told
  ${{ success: true, message: 'Noted' }}                    | ${['Success', 'Noted']}
  ${{ success: true, data: { rejected_by: 'Ma Thandar' } }} | ${['Success', 'Rejected by Ma Thandar']}
  ${{ success: true }}                                      | ${['Success', 'Leave request rejected successfully']}
  ${{ success: false, message: 'Too late' }}                | ${['Error', 'Too late']}
  ${{ success: false }}                                     | ${['Error', 'Failed to reject leave request']}
`('tells the office "$told" after $reply', async ({ reply, told }) => {
  school.reply('GET /staff/leave-requests/teachers', 200, listOfRequests([aRequest()]));
  school.reply('POST /staff/leave-requests/teachers/7/reject', 200, reply);
  await renderScreen(StaffTeacherLeaveRequestsScreen, undefined, { as: 'staff' });
  await screen.findByText('Fever');
  press('Reject');
  remark('No');
  confirmWith('Reject');
  await waitFor(() => expect(alerts()).toEqual([told]));
  await waitFor(() => expect(screen.queryByPlaceholderText('Enter remarks...')).not.toBeOnTheScreen());
  expect(school.requestsTo('GET /staff/leave-requests/teachers')).toHaveLength(2);
});

it('takes the next decision while the list is slow to load again', async () => {
  const list = 'GET /teacher/leave-requests';
  school.reply(list, 200, listOfRequests([aRequest(), aRequest({ id: 8, reason: 'Wedding' })]));
  school.reply('POST /teacher/leave-requests/7/approve', 200, { success: true });
  await renderScreen(StudentLeaveRequestsScreen, undefined, { as: 'teacher' });
  await screen.findByText('Fever');
  school.hold(list);
  const answer = school.hold('POST /teacher/leave-requests/7/approve');
  fireEvent.press(screen.getAllByRole('button', { name: 'Approve' })[0] as never);
  remark('Yes');
  confirmWith('Approve');
  // Nobody has to wait before the question.
  fireEvent(screen.getByText(/^Add remarks/), 'requestClose');
  expect(screen.queryByPlaceholderText('Enter remarks...')).toBeNull();
  answer();
  await waitFor(() => {
    expect(screen.queryByText('Fever')).toBeNull();
    // The next request has moved up under the finger.
    expect(screen.getByRole('button', { name: 'Approve' })).toBeDisabled();
  });
  expect(screen.getByText('Wedding')).toBeVisible();
  await waitFor(() => expect(screen.getByRole('button', { name: 'Approve' })).toBeEnabled());
});

it('shows a decision that was on its way when somebody left and came back', async () => {
  const list = 'GET /teacher/leave-requests';
  school.reply(list, 200, listOfRequests([aRequest()]));
  school.reply('POST /teacher/leave-requests/7/approve', 200, { success: true });
  const answer = school.hold('POST /teacher/leave-requests/7/approve');
  await renderScreen(StudentLeaveRequestsScreen, undefined, { as: 'teacher' });
  await screen.findByText('Fever');
  press('Approve');
  remark('Yes');
  confirmWith('Approve');
  await waitFor(() => expect(school.requestsTo('POST /teacher/leave-requests/7/approve')).toHaveLength(1));
  screen.unmount();
  await renderScreen(StudentLeaveRequestsScreen);
  await screen.findByText('Fever');
  school.reply(list, 200, listOfRequests([aRequest({ status: 'approved' })]));
  answer();
  await waitFor(() => expect(screen.queryByText('Fever')).toBeNull());
});

it.each`
  status        | tab           | told
  ${'approved'} | ${'Approved'} | ${['Success', 'Leave request approved successfully']}
  ${'rejected'} | ${'Rejected'} | ${['Error', 'This request has already been decided: Rejected']}
`('knows after a lost answer that the request was $status', async ({ status, tab, told }) => {
  school.reply('GET /teacher/leave-requests', 200, listOfRequests([aRequest()]));
  school.drop('POST /teacher/leave-requests/7/approve');
  await renderScreen(StudentLeaveRequestsScreen, undefined, { as: 'teacher' });
  await screen.findByText('Fever');
  press('Approve');
  remark('Yes');
  school.reply('GET /teacher/leave-requests', 200, listOfRequests([aRequest({ status })]));
  confirmWith('Approve');
  expect(await screen.findByText('No pending leave requests')).toBeVisible();
  expect(alerts()).toEqual([told]);
  showTab(tab);
  expect(screen.getByText('Fever')).toBeVisible();
});

it('says that a remark was not sent which somebody corrected after a doubt', async () => {
  const list = 'GET /teacher/leave-requests';
  school.reply(list, 200, listOfRequests([aRequest()]));
  school.drop('POST /teacher/leave-requests/7/approve');
  await renderScreen(StudentLeaveRequestsScreen, undefined, { as: 'teacher' });
  await screen.findByText('Fever');
  press('Approve');
  remark('Yes');
  school.drop(list);
  confirmWith('Approve');
  await waitFor(() => expect(alerts()[0]?.[1]).toMatch(/^Could not confirm/));
  await waitFor(() => expect(screen.getByRole('button', { name: 'Approve' })).toBeEnabled());
  press('Approve');
  remark('Until Tuesday');
  school.reply(list, 200, listOfRequests([aRequest({ status: 'approved' })]));
  confirmWith('Approve');
  expect(await screen.findByText('No pending leave requests')).toBeVisible();
  expect(alerts().at(-1)?.[1]).toMatch(/^The school already has this as you first sent it/);
  expect(school.requestsTo('POST /teacher/leave-requests/7/approve')).toHaveLength(1);
});

it.each`
  who           | Screen                             | remarks
  ${'staff'}    | ${AdminStaffLeaveRequestsScreen}   | ${'Leave request approved'}
  ${'teachers'} | ${AdminTeacherLeaveRequestsScreen} | ${'Yes'}
`('shows what the administrator decides on $who in the list alone', async ({ who, Screen, remarks }) => {
  const path = `/admin/leave-requests/${who}`;
  school.reply(`GET ${path}`, 200, listOfRequests([aRequest()]));
  school.reply(`POST ${path}/7/approve`, 200, { success: true });
  await renderScreen(Screen, undefined, { as: 'admin' });
  await screen.findByText('Fever');
  press('Approve');
  if (who === 'teachers') {
    remark('Yes');
    confirmWith('Approve');
  }
  expect(await screen.findByLabelText('Approved: 1')).toBeVisible();
  expect(screen.getByLabelText('Pending: 0')).toBeVisible();
  showTab('Approved');
  expect(screen.getByText('Fever')).toBeVisible();
  expect(school.requestsTo(`POST ${path}/7/approve`).map(({ body }) => body)).toEqual([{ remarks }]);
  expect(school.requestsTo(`GET ${path}`)).toHaveLength(1);
  expect(alerts()).toEqual([]);
});

it('decides on whoever was read with the first tap in the sheet, and on nobody else with the next', async () => {
  const path = '/admin/leave-requests/staff';
  const others = [8, 9].map((id) => aRequest({ id, reason: `Wedding ${id}`, student_name: `Ma ${id}` }));
  school.reply(`GET ${path}`, 200, listOfRequests([aRequest(), ...others]));
  school.reply(`POST ${path}/7/approve`, 200, { success: true });
  const buttonsOf = (name: string) => screen.getAllByRole('button', { name: `Approve ${name}` });
  const approve = (name: string) => fireEvent.press(buttonsOf(name).at(-1) as never);
  await renderScreen(AdminStaffLeaveRequestsScreen, undefined, { as: 'admin' });
  fireEvent.press(await screen.findByText('Fever'));
  approve('Thiri Win');
  approve('Ma 8');
  // While it is on its way, the sheet of another one shows that it has to wait, too.
  fireEvent.press(screen.getByText('Wedding 9'));
  expect(buttonsOf('Ma 9')).toHaveLength(2);
  for (const button of buttonsOf('Ma 9')) expect(button).toBeDisabled();
  expect(await screen.findByLabelText('Approved: 1')).toBeVisible();
  await waitFor(() => expect(buttonsOf('Ma 9')[1]).toBeEnabled());
  expect([7, 8].map((id) => school.requestsTo(`POST ${path}/${id}/approve`).length)).toEqual([1, 0]);
});

it('shows details only of the request that is open, and what the list knows besides', async () => {
  const path = '/admin/leave-requests/students';
  const other = aRequest({ id: 8, reason: 'Wedding', remark: 'Bring photos', attachment: 'leave/a.pdf' });
  school.reply(`GET ${path}`, 200, listOfRequests([aRequest(), other]));
  const answerFirst = school.hold(`GET ${path}/7`);
  school.answer(`GET ${path}/7`, aRequest({ reason: 'High fever' }));
  school.answer(`GET ${path}/8`, aRequest({ id: 8, reason: 'Wedding in Bago' }));
  await renderScreen(AdminStudentLeaveRequestsScreen, undefined, { as: 'admin' });
  fireEvent.press(await screen.findByText('Fever'));
  fireEvent.press(screen.getByText('Wedding'));
  expect(await screen.findByText('Wedding in Bago')).toBeVisible();
  await act(async () => answerFirst());
  await pause();
  expect(screen.queryByText('High fever')).toBeNull();
  expect(screen.getByText('Bring photos')).toBeVisible();
  expect(screen.getByText('a.pdf')).toBeVisible();
});

it('keeps what the list knows of a member of the staff whose request has gone', async () => {
  school.reply(
    'GET /admin/leave-requests/staff',
    200,
    listOfRequests([aRequest({ status: 'Pending', id: 9 }), aRequest({ submitted_at: '2026-03-01T10:30:00' })]),
  );
  await renderScreen(AdminStaffLeaveRequestsScreen, undefined, { as: 'admin' });
  fireEvent.press(await screen.findByText('Fever'));
  await waitFor(() => expect(alerts()).toEqual([['Error', 'Leave request not found']]));
  expect(screen.getByRole('heading', { name: 'Sick Leave' })).toBeVisible();
  expect(screen.getByText('Mar 1, 2026, 10:30 AM')).toBeVisible();
});

it('opens a file at the root of the school, after the sheet has gone', async () => {
  const openUrl = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  school.reply('GET /api/teacher/leave-requests', 200, listOfRequests([aRequest({ attachment: 'leave/a.pdf' })]));
  await signInAs('teacher');
  await store.setItem(STORAGE_KEYS.API_BASE_URL, 'http://api.sample.school/api/');
  await renderScreen(StudentLeaveRequestsScreen);
  fireEvent.press(await screen.findByText('Fever'));
  expect(await screen.findByText('PDF Document')).toBeVisible();
  fireEvent.press(screen.getByText('a.pdf'));
  await waitFor(() => expect(openUrl).toHaveBeenCalledWith('http://api.sample.school/storage/leave/a.pdf'));
  expect(screen.queryByText('PDF Document')).toBeNull();
});
