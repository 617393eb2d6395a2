import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { alerts, pressInAlert } from '@tests/alerts';
import { setToday } from '@tests/clock';
import { countEvents } from '@tests/countEvents';
import { press, pullToRefresh, renderScreen } from '@tests/screen';
import { signInAs } from '@tests/signInAs';
import { switchContext } from '@/core/account/contexts';
import { onRoleSwitched } from '@/core/session/authEvents';
import { STORAGE_KEYS } from '@/core/session/config';
import { hasDraft } from '@/core/session/useDraft';
import { pickPictures } from '@/platform/pictures';
import { store } from '@/platform/store';
import { MyLeaveRequestScreen, StaffMyLeaveRequestScreen } from './OwnLeaveScreen';

jest.mock('@/platform/pictures', () => ({ pickPictures: jest.fn() }));
// The test's own FormData takes no file by its address.
jest.mock('@/platform/formFile', () => ({
  appendFile: async (form: FormData, field: string, { name }: { name: string }) => form.append(field, name),
}));

const SCREENS = { teacher: MyLeaveRequestScreen, staff: StaffMyLeaveRequestScreen };
type Role = keyof typeof SCREENS;
const listOf = (role: Role) => `GET /${role}/my-leave-requests`;
const applyAs = (role: Role) => `POST /${role}/my-leave-requests`;

const aRequest = (more: object = {}) => ({
  id: 5,
  type: 'Sick Leave',
  start_date: '2026-03-12',
  end_date: '2026-03-13',
  reason: 'Fever',
  days: 2,
  status: 'pending',
  // In the school's early morning of the tenth.
  submitted_date: '2026-03-09T22:22:00Z',
  ...more,
});
const giveList = (role: Role, ...requests: ReturnType<typeof aRequest>[]) =>
  school.answer(listOf(role), {
    requests,
    counts: { pending: requests.filter(({ status }) => status === 'pending').length },
  });
const openScreen = (role: Role) => renderScreen(SCREENS[role], undefined, { as: role });

const chooseType = (type: string) => {
  press(/^Leave Type: /);
  fireEvent.press(screen.getByRole('radio', { name: type }));
};
const chooseDay = (field: string, day: string) => {
  press(new RegExp(`^${field}: `));
  press(`${day} March 2026`);
};
const remarkField = () => screen.getByPlaceholderText('Enter reason for leave');
const isFormOpen = () => screen.queryByPlaceholderText('Enter reason for leave') !== null;
async function fillForm() {
  press('Apply Leave');
  await screen.findByText('Apply for Leave');
  chooseType('Sick Leave');
  chooseDay('Start Date', '2');
  chooseDay('End Date', '3');
  fireEvent.changeText(remarkField(), ' Flu ');
}
async function pickPicture(name: string) {
  const picture = { uri: 'file:///photo', name, type: 'image/jpeg', size: 0 };
  jest.mocked(pickPictures).mockResolvedValue({ status: 'picked', pictures: [picture] });
  press('Select Image');
  pressInAlert('Gallery');
}

beforeEach(() => setToday(new Date(2026, 2, 10, 12)));
afterEach(() => jest.useRealTimers());
const switches = countEvents(onRoleSwitched);

it.each([
  ['staff', 'attachment'],
  ['teacher', 'attachments'],
] as const)('sends an application of a %s with its picture as "%s"', async (role, fileField) => {
  await openScreen(role);
  await screen.findByText('We visit relatives in Pyin Oo Lwin.');
  await fillForm();
  expect(screen.getByText('Duration: 2 days')).toBeVisible();
  await pickPicture('flu.JPG');
  await screen.findByText('flu.JPG');
  press('Submit Request');
  await waitFor(() => expect(alerts().at(-1)).toEqual(['Success', 'Leave request submitted successfully.']));
  expect(Object.entries(school.requestsTo(applyAs(role))[0]?.body as object)).toEqual([
    ['type', 'Sick Leave'],
    ['start_date', '2026-03-02'],
    ['end_date', '2026-03-03'],
    ['reason', 'Flu'],
    [fileField, 'flu.JPG'],
  ]);
  expect(await screen.findByText('Flu')).toBeVisible();
  expect([isFormOpen(), hasDraft(`leave/${role}/new`)]).toEqual([false, false]);
});

it('says what is missing or wrong, under each field', async () => {
  await openScreen('teacher');
  await screen.findByText('We visit relatives in Pyin Oo Lwin.');
  press('Apply Leave');
  press('Submit Request');
  const missing = ['Leave type', 'Start date', 'End date', 'Remark'].map((field) => `${field} is required`);
  const named = `Please fix the errors before submitting\n\n${missing.join('\n')}`;
  expect(alerts()).toEqual([['Validation Error', named]]);
  for (const text of missing) expect(screen.getByText(text)).toBeVisible();

  chooseDay('Start Date', '5');
  chooseDay('End Date', '4');
  expect(screen.getByText('End date cannot be before start date')).toBeVisible();
  press('6 March 2026');
  expect(screen.getByText('Duration: 2 days')).toBeVisible();
  chooseDay('Start Date', '9');
  expect(screen.getByText('Select Date')).toBeVisible();
  expect(school.requestsTo(applyAs('teacher'))).toEqual([]);
});

it('asks again for days that have passed since they were chosen', async () => {
  await openScreen('teacher');
  await fillForm();
  const reopenOn = async (day: number) => {
    fireEvent(remarkField(), 'requestClose');
    await waitFor(() => expect(isFormOpen()).toBe(false));
    jest.setSystemTime(new Date(2026, 2, day, 12));
    press('Apply Leave');
  };
  // Who was ill may ask for leave afterwards.
  await reopenOn(11);
  expect(screen.getByText('Duration: 2 days')).toBeVisible();
  chooseDay('End Date', '12');
  await reopenOn(20);
  expect(screen.getByRole('button', { name: 'End Date: Select Date' })).toBeVisible();
  expect(remarkField()).toHaveProp('value', ' Flu ');
});

it('takes pictures only, and none for casual leave', async () => {
  await openScreen('teacher');
  await fillForm();
  await pickPicture('letter.pdf');
  expect(await screen.findByText('Only image files are allowed (JPG, PNG, GIF)')).toBeVisible();
  await pickPicture('flu.png');
  await screen.findByText('flu.png');
  chooseType('Casual Leave');
  expect(screen.queryByText('flu.png')).toBeNull();
  chooseType('Other');
  expect(screen.getByRole('button', { name: 'Select Image' })).toBeVisible();
});

it.each`
  outcome      | status  | reply                                    | message                                        | loads
  ${'refused'} | ${422}  | ${{ success: false, message: 'Closed' }} | ${'Closed'}                                    | ${1}
  ${'refused'} | ${200}  | ${{ success: false }}                    | ${'Could not submit leave request.'}           | ${1}
  ${'lost'}    | ${null} | ${null}                                  | ${expect.stringMatching(/^Could not confirm/)} | ${5}
`('keeps the form when the application is $outcome', async ({ status, reply, message, loads }) => {
  await openScreen('staff');
  await fillForm();
  if (status) school.reply(applyAs('staff'), status, reply);
  else school.drop(applyAs('staff'));
  press('Submit Request');
  await waitFor(() => expect(alerts()).toEqual([['Error', message]]));
  await waitFor(() => expect(school.requestsTo(listOf('staff'))).toHaveLength(loads));
  expect(remarkField()).toHaveProp('value', ' Flu ');
  expect(screen.getByRole('button', { name: 'Submit Request' })).toBeEnabled();
});

it('knows an application that may have arrived, also when other days are chosen', async () => {
  await openScreen('staff');
  await screen.findByRole('tab', { name: 'Pending' });
  await fillForm();
  school.lose(applyAs('staff'), 1);
  school.reply(listOf('staff'), 422, {}, 1);
  press('Submit Request');
  await waitFor(() => expect(alerts()[0]?.[1]).toMatch(/^Could not confirm/));
  chooseDay('End Date', '4');
  press('Submit Request');
  await waitFor(() => expect(alerts().at(-1)?.[1]).toMatch(/^The school already has this/));
  expect(school.requestsTo(applyAs('staff'))).toHaveLength(1);
});

it.each`
  role         | other        | sends | told
  ${'staff'}   | ${'teacher'} | ${2}  | ${['Success', 'Leave request submitted successfully.']}
  ${'teacher'} | ${'staff'}   | ${1}  | ${['Error', 'Session context was updated. Please submit your leave request again.']}
`('leaves the form of a $role alone when another membership was active', async ({ role, other, sends, told }) => {
  await signInAs('three');
  await switchContext(`m-7-${role}`, role);
  const switchesBefore = switches();
  const otherMembership = JSON.stringify({ membership_id: `m-7-${other}`, role: other });
  await store.setItem(STORAGE_KEYS.ACTIVE_CONTEXT, otherMembership);
  await renderScreen(SCREENS[role as Role]);
  await screen.findByRole('tab', { name: 'Pending' });
  await fillForm();

  // Once more, and this time the app cannot correct it in advance.
  await store.setItem(STORAGE_KEYS.ACTIVE_CONTEXT, otherMembership);
  if (role === 'staff') school.reply('POST /auth/switch-context', 422, { success: false }, 1);
  const refusal = { success: false, message: 'Active context does not allow this endpoint' };
  school.reply(applyAs(role), 403, refusal, 1);
  press('Submit Request');
  await waitFor(() => expect(alerts()).toEqual([told]));
  expect(school.requestsTo(applyAs(role))).toHaveLength(sends);
  expect(isFormOpen()).toBe(role === 'teacher');
  expect(switches()).toBe(switchesBefore);
});

it('withdraws what waits, and nothing else', async () => {
  giveList('staff', aRequest(), aRequest({ id: 6, status: 'approved', reason: 'Wedding' }));
  school.reply('DELETE /staff/my-leave-request/5', 200, { success: true });
  await openScreen('staff');
  fireEvent.press(await screen.findByText('Fever'));
  expect(screen.getByText('Submitted: 2026-03-10')).toBeVisible();
  await waitFor(() => expect(screen.queryByText('Loading...')).not.toBeOnTheScreen());
  const buttons = screen.getAllByRole('button', { name: 'Delete' });
  fireEvent.press(buttons.at(-1) as never);
  await waitFor(() => expect(alerts().at(-1)?.[0]).toBe('Delete Leave Request'));
  expect(screen.queryByText('Reason')).toBeNull();
  giveList('staff', aRequest({ id: 6, status: 'approved', reason: 'Wedding' }));
  await act(async () => pressInAlert('Delete'));
  await waitFor(() => expect(alerts().at(-1)).toEqual(['Success', 'Leave request deleted successfully.']));
  expect(await screen.findByText('No requests found')).toBeVisible();

  fireEvent.press(screen.getByRole('tab', { name: 'Approved' }));
  fireEvent.press(screen.getByText('Wedding'));
  await screen.findByText('Reason');
  expect(screen.queryByRole('button', { name: 'Delete' })).toBeNull();
});

it.each`
  role         | status | reply                 | shown                               | told
  ${'staff'}   | ${422} | ${{}}                 | ${'Could not load leave requests.'} | ${[['Error', 'Could not load leave requests.']]}
  ${'staff'}   | ${200} | ${{ success: false }} | ${'Could not load leave requests.'} | ${[]}
  ${'teacher'} | ${422} | ${{}}                 | ${'Could not load leave requests.'} | ${[]}
  ${'teacher'} | ${200} | ${{ success: false }} | ${'Fever'}                          | ${[]}
`('shows a $role "$shown" after a reload with $status $reply', async ({ role, status, reply, shown, told }) => {
  giveList(role, aRequest());
  await openScreen(role);
  await screen.findByText('Fever');
  school.reply(listOf(role), status, reply);
  await pullToRefresh();
  expect(screen.getByText(shown)).toBeVisible();
  expect(alerts()).toEqual(told);
});
