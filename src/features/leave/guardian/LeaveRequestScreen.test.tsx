import { useNavigation } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { alerts, pressInAlert } from '@tests/alerts';
import { pause, setToday } from '@tests/clock';
import { press, pullToRefresh, renderScreen } from '@tests/screen';
import { signInAs } from '@tests/signInAs';
import { slowPictures } from '@tests/slowPictures';
import { Pressable } from 'react-native';
import { useStudentContext } from '@/core/account/StudentContext';
import { pickPictures } from '@/platform/pictures';
import { guardianLeaveService } from './guardianLeaveService';
import { LeaveEmptyState } from './LeaveEmptyState';
import { LeaveRequestScreen } from './LeaveRequestScreen';

jest.mock('@/platform/pictures', () => ({ pickPictures: jest.fn() }));

const [FIRST, SECOND] = [1035, 1003];
const listOf = (child: number) => `GET /guardian/students/${child}/leave-requests`;
const createFor = (child: number) => `POST /guardian/students/${child}/leave-requests`;
const BULK = 'POST /guardian/leave-requests/bulk';
const LOST = 'Could not load leave requests.';
const refused = (message?: string) => ({ success: false, message });

const aRequest = {
  id: 5,
  leave_type: 'Sick Leave',
  start_date: '2026-03-12',
  end_date: '2026-03-14',
  reason: 'Fever',
  status: 'pending',
  total_days: 3,
  created_at: '2026-03-09T08:00:00Z',
};
const giveList = (child: number, data: unknown) => school.answer(listOf(child), data);

let openNotifications: () => void;
let comeBack: () => void;

/** The screen, with buttons that stand for what happens elsewhere in the app. */
function ScreenWithChildren() {
  const { students, setSelectedStudent, refreshSelectedStudent } = useStudentContext();
  const navigation = useNavigation();
  openNotifications = () => navigation.navigate('Notifications');
  comeBack = navigation.goBack;
  return (
    <>
      <LeaveRequestScreen />
      <Pressable role="button" aria-label="Load the children again" onPress={refreshSelectedStudent} />
      {students.map((child) => (
        <Pressable key={child.id} role="button" aria-label={`${child.id}`} onPress={() => setSelectedStudent(child)} />
      ))}
    </>
  );
}
const openScreen = () => renderScreen(ScreenWithChildren, undefined, { as: 'guardian' });

const chooseDay = (field: string, day: string) => {
  press(field);
  press(day);
};
async function fillForm(reason = ' A wedding ') {
  press('New Leave Request');
  await screen.findByPlaceholderText('Enter reason...');
  chooseDay('Start Date', '12 March 2026');
  chooseDay('End Date', '16 March 2026');
  fireEvent.changeText(screen.getByPlaceholderText('Enter reason...'), reason);
}
/** The school takes it, and nobody can see so for a while. */
async function fileUnheard() {
  await openScreen();
  await screen.findByText('Fever');
  await fillForm();
  school.lose(createFor(FIRST));
  school.reply(listOf(FIRST), 422, {}, 1);
  press('Submit');
  await waitFor(() => expect(alerts()).toEqual([['Error', expect.stringMatching(/^Could not confirm/)]]));
  school.restore(listOf(FIRST));
}
const tickedChildren = () =>
  screen
    .queryAllByRole('checkbox', { checked: true })
    .map(({ props }) => props.accessibilityLabel ?? props['aria-label']);
const isFormOpen = () => screen.queryByPlaceholderText('Enter reason...') !== null;

beforeEach(() => {
  setToday(new Date(2026, 2, 10, 12));
  for (const child of [FIRST, SECOND]) giveList(child, [aRequest]);
});
afterEach(() => jest.useRealTimers());

it('files a leave for the child on the screen, and warns when it is longer than what is left', async () => {
  const stats = `GET /guardian/students/${SECOND}/leave-requests/stats`;
  school.answer(stats, { leave_balance: { remaining: 3 } });
  school.restore(listOf(SECOND));
  await openScreen();
  press('Select Student: Su Myat Aung');
  press(/^Su Myat Oo/);
  await screen.findByText('We visit relatives in Pyin Oo Lwin.');
  await fillForm();
  expect(screen.getByText('You only have 3 days remaining. You are requesting 5 days.')).toBeVisible();

  const answer = school.hold(createFor(SECOND));
  press('Submit');
  press('Submit');
  await waitFor(() => expect(screen.getByRole('button', { name: 'Submit' })).toBeBusy());
  // Nobody has to wait in the form.
  fireEvent(screen.getByText('2026-03-16'), 'requestClose');
  await waitFor(() => expect(isFormOpen()).toBe(false));
  answer();
  expect(await screen.findByText('A wedding')).toBeVisible();
  await waitFor(() => expect(alerts()).toEqual([['Success', 'Leave request submitted successfully']]));
  expect(school.requestsTo(createFor(SECOND)).map(({ body }) => body)).toEqual([
    { leave_type: 'sick', start_date: '2026-03-12', end_date: '2026-03-16', reason: 'A wedding' },
  ]);
  expect(school.requestsTo(stats)).toHaveLength(2);
});

it.each([
  ['refused without a word', 422, {}, 'Failed to submit leave request', 1],
  ['answered with a refusal', 200, refused('Closed today'), 'Closed today', 1],
])('keeps what was typed when the request is %s', async (_case, status, reply, message, loads) => {
  school.reply(createFor(FIRST), status, reply);
  await openScreen();
  await screen.findByText('Fever');
  await fillForm();
  press('Submit');
  await waitFor(() => expect(alerts()).toEqual([['Error', message]]));
  await waitFor(() => expect(school.requestsTo(listOf(FIRST))).toHaveLength(loads));
  press('Load the children again');
  await pause();
  expect(screen.getByDisplayValue(' A wedding ')).toBeVisible();
  expect(screen.getByText('2026-03-16')).toBeVisible();

  fireEvent(screen.getByText('2026-03-16'), 'requestClose');
  await waitFor(() => expect(isFormOpen()).toBe(false));
  press(`${SECOND}`);
  await waitFor(() => expect(school.requestsTo(listOf(SECOND))).toHaveLength(1));
  press('New Leave Request');
  expect(await screen.findByPlaceholderText('Enter reason...')).toHaveProp('value', '');
  expect(tickedChildren()).toEqual(['Su Myat Oo selected']);
});

it('stays with its child where the school leaves that one out for a while', async () => {
  await openScreen();
  await screen.findByText('Fever');
  press(`${SECOND}`);
  await waitFor(() => expect(school.requestsTo(listOf(SECOND))).toHaveLength(1));
  await fillForm();
  school.answer('GET /guardian/students', [{ id: FIRST, name: 'Su Myat Aung' }]);
  press('Load the children again');
  await waitFor(() => expect(screen.queryByRole('checkbox', { name: /^Su Myat Oo/ })).toBeNull());
  expect(screen.getByDisplayValue(' A wedding ')).toBeVisible();
  school.reply(createFor(SECOND), 200, { success: true });
  press('Submit');
  await waitFor(() => expect(school.requestsTo(createFor(SECOND))).toHaveLength(1));
});

it('files a leave once when the answer is lost, and says so', async () => {
  school.restore(listOf(FIRST));
  school.lose(createFor(FIRST));
  await openScreen();
  await screen.findByText('We visit relatives in Pyin Oo Lwin.');
  await fillForm();
  press('Submit');
  await waitFor(() => expect(alerts()).toEqual([['Success', 'Leave request submitted successfully']]));
  expect(await screen.findAllByText('A wedding')).toHaveLength(1);
  expect(school.requestsTo(createFor(FIRST))).toHaveLength(1);
});

it('finds on its way what was sent before somebody left and came back', async () => {
  const answer = school.hold(createFor(FIRST));
  await openScreen();
  await screen.findByText('Fever');
  await fillForm();
  press('Submit');
  await waitFor(() => expect(school.requestsTo(createFor(FIRST))).toHaveLength(1));
  screen.unmount();
  await openScreen();
  await screen.findByText('Fever');
  press('New Leave Request');
  expect(await screen.findByRole('button', { name: 'Submit' })).toBeBusy();
  giveList(FIRST, [{ ...aRequest, reason: 'A wedding' }]);
  answer();
  expect(await screen.findByText('A wedding')).toBeVisible();
});

it('keeps a leave of which nobody knows whether it was filed, and looks before it sends it again', async () => {
  await fileUnheard();
  screen.unmount();
  await openScreen();
  press('New Leave Request');
  expect(await screen.findByDisplayValue(' A wedding ')).toBeVisible();
  press('Submit');
  await waitFor(() => expect(alerts().at(-1)).toEqual(['Success', 'Leave request submitted successfully']));
  expect(school.requestsTo(createFor(FIRST))).toHaveLength(1);
  press('New Leave Request');
  expect(await screen.findByPlaceholderText('Enter reason...')).toHaveProp('value', '');
});

it('knows a leave that may have arrived on the page of the other child, too, and with other days', async () => {
  await fileUnheard();
  school.restore(createFor(FIRST));
  fireEvent(screen.getByPlaceholderText('Enter reason...'), 'requestClose');
  await waitFor(() => expect(isFormOpen()).toBe(false));
  press(`${SECOND}`);
  press('New Leave Request');
  expect(await screen.findByDisplayValue(' A wedding ')).toBeVisible();
  expect(tickedChildren()).toEqual(['Su Myat Aung selected']);
  chooseDay('End Date: 2026-03-16', '17 March 2026');
  press('Submit');
  await waitFor(() => expect(alerts().at(-1)?.[1]).toMatch(/^The school already has this/));
  expect(school.requestsTo(createFor(FIRST))).toHaveLength(1);
  press('Submit');
  await waitFor(() => expect(alerts().at(-1)?.[0]).toBe('Success'));
  press('New Leave Request');
  expect(await screen.findByPlaceholderText('Enter reason...')).toHaveProp('value', '');
  expect(tickedChildren()).toEqual(['Su Myat Oo selected']);
});

it('says so when the school has a leave also for a child that was taken off after a doubt', async () => {
  for (const child of [FIRST, SECOND]) school.restore(listOf(child));
  await openScreen();
  await screen.findByText('We visit relatives in Pyin Oo Lwin.');
  await fillForm();
  fireEvent.press(screen.getByRole('checkbox', { name: /^Su Myat Oo/ }));
  school.lose(BULK);
  const answer = school.hold(BULK);
  press('Submit');
  await waitFor(() => expect(school.requestsTo(BULK)).toHaveLength(1));
  school.reply(listOf(SECOND), 422, {});
  answer();
  await waitFor(() => expect(alerts().at(-1)).toEqual(['Error', expect.stringMatching(/^Could not confirm/)]));
  school.restore(listOf(SECOND));
  fireEvent.press(screen.getByRole('checkbox', { name: /^Su Myat Oo/ }));
  press('Submit');
  await waitFor(() => expect(alerts()).toHaveLength(2));
  expect(alerts().at(-1)?.[1]).toMatch(/^The school already has this/);
});

it('does not take an older request of the same days for the new one that never arrived', async () => {
  giveList(FIRST, [{ ...aRequest, end_date: '2026-03-16', reason: 'A wedding' }]);
  await openScreen();
  await screen.findByText('A wedding');
  await fillForm();
  school.reply(createFor(FIRST), 502, {});
  press('Submit');
  await waitFor(() => expect(school.requestsTo(listOf(FIRST))).toHaveLength(2));
  school.reply(listOf(FIRST), 422, {});
  await waitFor(() => expect(alerts()[0]).toEqual(['Error', expect.stringMatching(/^Could not confirm/)]));
  expect(isFormOpen()).toBe(true);
});

it('makes way for the screen to which a notification leads, and comes back with what still holds', async () => {
  await openScreen();
  await screen.findByText('Fever');
  await fillForm();
  act(openNotifications);
  await waitFor(() => expect(isFormOpen()).toBe(false));
  act(comeBack);
  expect(await screen.findByDisplayValue(' A wedding ')).toBeVisible();
  expect(screen.getByText('2026-03-16')).toBeVisible();

  act(openNotifications);
  await waitFor(() => expect(isFormOpen()).toBe(false));
  jest.setSystemTime(new Date(2026, 2, 20));
  act(comeBack);
  fireEvent.changeText(await screen.findByDisplayValue(' A wedding '), 'Two weddings');
  expect(screen.queryByText('2026-03-16')).toBeNull();
});

it('says what is missing, and sends nothing', async () => {
  await openScreen();
  await screen.findByText('Fever');
  press('New Leave Request');
  press('Submit');
  expect(await screen.findByText('ရက်စွဲ ရွေးချယ်ပါ')).toBeVisible();
  expect(screen.getByText('အကြောင်းပြချက် ဖြည့်သွင်းပါ')).toBeVisible();
  expect(alerts()).toEqual([['Validation Error', 'Please fill all required fields']]);
  expect(school.requestsTo(createFor(FIRST))).toEqual([]);
});

it('sends the picture with a request for one child, and says that it does not for several', async () => {
  const picture = { uri: 'data:image/gif;base64,R0lGODlhAQABAAAAACw=', name: 'letter.gif', type: 'image/gif', size: 1 };
  jest.mocked(pickPictures).mockResolvedValue({ status: 'picked', pictures: [{ ...picture, name: 'letter.heic' }] });
  await openScreen();
  await screen.findByText('Fever');
  await fillForm();
  const attach = async () => {
    press('Attach File');
    await act(async () => pressInAlert('Gallery'));
  };
  await attach();
  expect(screen.getByText('Only images and PDF files are allowed')).toBeVisible();
  jest.mocked(pickPictures).mockResolvedValue({ status: 'picked', pictures: [picture] });
  await attach();
  expect(pickPictures).toHaveBeenCalledWith('library', { quality: 0.8, longestSide: 1920 }, expect.anything());

  const notice = 'With several children selected, this file is not sent.';
  expect(screen.queryByText(notice)).toBeNull();
  const tickSecond = () => fireEvent.press(screen.getByRole('checkbox', { name: /^Su Myat Oo/ }));
  tickSecond();
  expect(screen.getByText(notice)).toBeVisible();
  tickSecond();
  press('Submit');
  await waitFor(() => expect(school.requestsTo(createFor(FIRST))).toHaveLength(1));
  const ALWAYS = ['leave_type', 'start_date', 'end_date', 'reason'];
  const fieldsOf = (request: number) => Object.keys(school.requestsTo(createFor(FIRST))[request]?.body as object);
  expect(fieldsOf(0)).toEqual([...ALWAYS, 'attachment']);

  // This kind of leave takes no file, so none may go along unseen.
  await waitFor(() => expect(isFormOpen()).toBe(false));
  await fillForm('A funeral');
  await attach();
  fireEvent.press(screen.getByRole('radio', { name: 'Personal Leave' }));
  press('Submit');
  await waitFor(() => expect(school.requestsTo(createFor(FIRST))).toHaveLength(2));
  expect(fieldsOf(1)).toEqual(ALWAYS);

  // Nor one that comes once that kind was chosen.
  await waitFor(() => expect(isFormOpen()).toBe(false));
  await fillForm('A trip');
  const finish = slowPictures();
  await attach();
  fireEvent.press(screen.getByRole('radio', { name: 'Personal Leave' }));
  expect(screen.getByRole('button', { name: 'Submit' })).toBeBusy();
  await finish(picture);
  press('Submit');
  await waitFor(() => expect(school.requestsTo(createFor(FIRST))).toHaveLength(3));
  expect(fieldsOf(2)).toEqual(ALWAYS);
});

it.each([
  [[], { successful: 2, failed: 0 }, 'Success', 'Leave requests created for all 2 students', []],
  [[{}], { successful: 1, failed: 1 }, 'Partial Success', 'Created: 1\nFailed: 1', []],
  [[{ student_id: SECOND }], {}, 'Partial Success', 'Created: 1\nFailed: 1 (Su Myat Oo)', ['Su Myat Oo selected']],
  [
    [SECOND, FIRST],
    { successful: 0, failed: 2 },
    'Error',
    'Failed to submit leave request',
    ['Su Myat Aung selected', 'Su Myat Oo selected'],
  ],
])('asks for several children at once: %j failed', async (failed, summary, title, message, stillTicked) => {
  school.answer(BULK, { failed, summary });
  await openScreen();
  await screen.findByText('Fever');
  await fillForm();
  fireEvent.press(screen.getByRole('checkbox', { name: /^Su Myat Oo/ }));
  press('Submit');
  await waitFor(() => expect(alerts()).toEqual([[title, message]]));
  expect(school.requestsTo(BULK)[0]?.body).toMatchObject({ student_ids: [FIRST, SECOND], reason: 'A wedding' });
  // Whoever lacks the leave can be asked for once more.
  await waitFor(() => expect(tickedChildren()).toEqual(stillTicked));
  expect(isFormOpen()).toBe(stillTicked.length > 0);
});

it.each`
  ticked      | first
  ${'before'} | ${BULK}
  ${'after'}  | ${createFor(FIRST)}
`('asks once more only for the child whose leave the school lacks (ticked $ticked)', async ({ ticked, first }) => {
  const tickSecond = () => fireEvent.press(screen.getByRole('checkbox', { name: /^Su Myat Oo/ }));
  school.drop(first);
  await openScreen();
  await screen.findByText('Fever');
  await fillForm();
  if (ticked === 'before') tickSecond();
  const answer = school.hold(first);
  press('Submit');
  await waitFor(() => expect(school.requestsTo(first)).toHaveLength(1));
  school.reply(listOf(FIRST), 422, {});
  answer();
  await waitFor(() => expect(alerts()[0]).toEqual(['Error', expect.stringMatching(/^Could not confirm/)]));
  giveList(FIRST, [aRequest, { ...aRequest, id: 9, end_date: '2026-03-16', reason: 'A wed' }]);
  if (ticked === 'after') tickSecond();
  school.reply(createFor(SECOND), 200, { success: true });
  press('Submit');
  await waitFor(() => expect(alerts().at(-1)?.[0]).toBe('Success'));
  expect([BULK, createFor(FIRST)].flatMap(school.requestsTo)).toHaveLength(1);
  expect(school.requestsTo(createFor(SECOND))).toHaveLength(1);
});

it('names the child for whom leave was asked where the page shows another one', async () => {
  school.reply(createFor(SECOND), 200, { success: true });
  await openScreen();
  await screen.findByText('Fever');
  await fillForm();
  for (const child of [/^Su Myat Oo/, /^Su Myat Aung/]) fireEvent.press(screen.getByRole('checkbox', { name: child }));
  press('Submit');
  await waitFor(() => expect(alerts()).toEqual([['Success', 'Leave request submitted successfully\n\nSu Myat Oo']]));
});

it('changes a request and leaves its type alone', async () => {
  // The midnight of servers in UTC, and that of the school.
  const days = { start_date: '2026-03-12T00:00:00.000000Z', end_date: '2026-03-12T17:30:00.000000Z' };
  const request = { ...aRequest, leave_type: 'Casual Leave', ...days };
  giveList(FIRST, [request]);
  const change = `PUT /guardian/students/${FIRST}/leave-requests/5`;
  school.answer(change, { ...aRequest, reason: 'Still a fever' });
  await openScreen();
  fireEvent.press(await screen.findByText('Fever'));
  press('Edit Request');
  fireEvent.changeText(await screen.findByDisplayValue('Fever'), 'Still a fever');
  fireEvent(screen.getByDisplayValue('Still a fever'), 'requestClose');
  await waitFor(() => expect(isFormOpen()).toBe(false));

  // The other parent adds a day.
  giveList(FIRST, [{ ...request, end_date: '2026-03-13T17:30:00.000000Z' }]);
  await pullToRefresh();
  fireEvent.press(await screen.findByText('Fever'));
  press('Edit Request');
  await screen.findByDisplayValue('Still a fever');
  // It cannot become the other child's.
  expect(screen.getByRole('checkbox', { checked: true })).toBeDisabled();
  expect(screen.getByText('Duration: 3 days')).toBeVisible();
  press('Edit');
  expect(await screen.findByText('Still a fever')).toBeVisible();
  await waitFor(() => expect(alerts()).toEqual([['Success', 'Leave request updated successfully']]));
  expect(school.requestsTo(change)[0]?.body).toEqual({
    leave_type: 'casual',
    start_date: '2026-03-12',
    end_date: '2026-03-14',
    reason: 'Still a fever',
  });
});

it('shows a change that was on its way when somebody left and came back', async () => {
  const change = `PUT /guardian/students/${FIRST}/leave-requests/5`;
  school.reply(change, 200, { success: true });
  const answer = school.hold(change);
  await openScreen();
  fireEvent.press(await screen.findByText('Fever'));
  press('Edit Request');
  fireEvent.changeText(await screen.findByDisplayValue('Fever'), 'Still a fever');
  press('Edit');
  await waitFor(() => expect(school.requestsTo(change)).toHaveLength(1));
  screen.unmount();
  await openScreen();
  await screen.findByText('Fever');
  giveList(FIRST, [{ ...aRequest, reason: 'Still a fever' }]);
  answer();
  expect(await screen.findByText('Still a fever')).toBeVisible();
});

it('cancels the request of the child that was on the screen when it was confirmed', async () => {
  const cancel = `DELETE /guardian/students/${FIRST}/leave-requests/5`;
  school.reply(cancel, 200, { success: true });
  const answer = school.hold(cancel);
  // Even the same id would be another request.
  giveList(SECOND, [{ ...aRequest, reason: 'Cough' }]);
  await openScreen();
  fireEvent.press(await screen.findByText('Fever'));
  press('Cancel Request');
  press("Don't Cancel");
  press('Cancel Request');
  const [confirm] = screen.getAllByRole('button', { name: 'Cancel Request' });
  fireEvent.press(confirm as never);
  press(`${SECOND}`);
  await waitFor(() => expect(school.requestsTo(listOf(SECOND))).toHaveLength(1));
  answer();
  const text = 'Leave request cancelled successfully\n\nSu Myat Aung';
  await waitFor(() => expect(alerts()).toEqual([['Success', text]]));
  expect(screen.getByText('Cough')).toBeVisible();
  expect(school.requestsTo(cancel)).toHaveLength(1);
  await waitFor(() => expect(screen.queryByText('Leave Application')).not.toBeOnTheScreen());
});

it('cancels from the card without asking, and looks again when the school no longer finds the request', async () => {
  const cancel = `DELETE /guardian/students/${FIRST}/leave-requests/5`;
  school.reply(cancel, 404, refused('Leave request not found'));
  await openScreen();
  await screen.findByText('Fever');
  giveList(FIRST, []);
  press('Cancel');
  press('Cancel');
  expect(await screen.findByText('No pending requests')).toBeVisible();
  expect(alerts()).toEqual([['Error', 'Leave request not found']]);
  expect(school.requestsTo(cancel)).toHaveLength(1);
});

it('keeps the ticks when the phone goes back, but not for another child', async () => {
  await openScreen();
  await screen.findByText('Fever');
  const tickedAgain = async () => {
    press('New Leave Request');
    await screen.findAllByRole('checkbox', { checked: true });
    return tickedChildren();
  };
  const goBack = async () => {
    fireEvent(screen.getByPlaceholderText('Enter reason...'), 'requestClose');
    await waitFor(() => expect(isFormOpen()).toBe(false));
  };
  expect(await tickedAgain()).toEqual(['Su Myat Aung selected']);
  fireEvent.press(screen.getByRole('checkbox', { name: /^Su Myat Oo/ }));
  await goBack();
  expect(await tickedAgain()).toEqual(['Su Myat Aung selected', 'Su Myat Oo selected']);
  fireEvent.press(screen.getByRole('checkbox', { name: /^Su Myat Oo/ }));
  await goBack();
  press(`${SECOND}`);
  await waitFor(() => expect(school.requestsTo(listOf(SECOND))).toHaveLength(1));
  expect(await tickedAgain()).toEqual(['Su Myat Oo selected']);
});

const APPROVED = 'ခွင့် ခွင့်ပြုပြီး';
const REJECTED = 'ခွင့် ငြင်းပယ်ပြီး';
const reopen = () => {
  screen.unmount();
  return openScreen();
};

it('tells of each decision on what was waiting, until that is closed', async () => {
  const give = (child: number, ...statuses: string[]) =>
    giveList(
      child,
      statuses.map((status, index) => ({ ...aRequest, id: index + 1, status, reason: `Reason ${index + 1}` })),
    );
  give(FIRST, 'pending', 'pending', 'pending', 'approved');
  await openScreen();
  await screen.findByText('Reason 1');
  expect(screen.queryByText(APPROVED)).toBeNull();

  school.reply(listOf(FIRST), 422, {});
  await pullToRefresh();
  await screen.findByText(LOST);
  give(FIRST, 'cancelled', 'APPROVED', 'rejected', 'approved', 'approved');
  press(`${SECOND}`);
  expect(await screen.findByText('Fever')).toBeVisible();
  expect(screen.queryByText(APPROVED)).toBeNull();

  press(`${FIRST}`);
  await screen.findByText(APPROVED);
  await reopen();
  await screen.findByText(APPROVED);
  for (const text of ['ဆေးခွင့်', 'Mar 12 - 14, 2026', 'Reason 2']) expect(screen.getByText(text)).toBeVisible();
  // In the header, too.
  expect(screen.getAllByText('Su Myat Aung')).toHaveLength(2);
  press('ပိတ်ရန်');
  expect(screen.getByText(REJECTED)).toBeVisible();
  expect(screen.getByText('Reason 3')).toBeVisible();
  press('ပိတ်ရန်');
  await reopen();
  await screen.findByText('No pending requests');
  expect(screen.queryByRole('button', { name: 'ပိတ်ရန်' })).toBeNull();
});

it('asks for the requests of one status', async () => {
  await signInAs('guardian');
  await guardianLeaveService.getLeaveRequests(FIRST, 'approved');
  expect(school.requestsTo(listOf(FIRST))[0]?.query).toEqual({ status: 'approved' });
});

it.each([
  [{ filterType: 'Pending' }, 'All your leave requests have been processed'],
  [
    { filterType: 'Pending', selectedLeaveType: 'Medical' },
    'All your leave requests have been processed\nMedical requests will appear here',
  ],
  [
    { filterType: 'Approved', selectedLeaveType: 'Other' },
    'Your approved leave requests will appear here\nTry adjusting your search or filter',
  ],
  [
    { filterType: 'Search', searchQuery: 'fever' },
    '"fever" Try adjusting your search or filter\nTry adjusting your search or filter',
  ],
  [{ filterType: 'All' }, "Tap the '+' button to submit your first leave request"],
] as const)('says what there is not: %j', async (props, hint) => {
  await renderScreen(() => <LeaveEmptyState {...props} />);
  expect(screen.getByText(hint)).toBeVisible();
});

it('never takes a failed load for good news', async () => {
  school.reply(listOf(FIRST), 422, refused());
  await openScreen();
  expect(await screen.findByText(LOST)).toBeVisible();
  expect(alerts()).toEqual([['Error', 'Failed to load leave requests']]);
  giveList(FIRST, { 3: aRequest, 4: null });
  press('Retry');
  expect(await screen.findByText('Fever')).toBeVisible();

  school.reply(listOf(FIRST), 200, refused('Closed'));
  await pullToRefresh();
  expect(await screen.findByText(LOST)).toBeVisible();
  expect(alerts()).toHaveLength(1);
});

it.each([
  ['No students. Please contact your school.', 200, { success: true, data: [] }],
  [LOST, 422, refused()],
])('says "%s" when the school answers %d to who the children are', async (text, status, reply) => {
  school.reply('GET /guardian/students', status, reply);
  await openScreen();
  expect(await screen.findByText(text)).toBeVisible();
});
