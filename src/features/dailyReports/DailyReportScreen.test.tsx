import { useNavigation } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { setToday } from '@tests/clock';
import { press, pullToRefresh, renderScreen } from '@tests/screen';
import { hasDraft } from '@/core/session/useDraft';
import { AdminDailyReportScreen, DailyReportScreen, StaffDailyReportScreen } from './DailyReportScreen';

const SCREENS = { teacher: DailyReportScreen, staff: StaffDailyReportScreen, admin: AdminDailyReportScreen };
type Role = keyof typeof SCREENS;

const listOf = (role: Role) => `GET /${role}/daily-reports/my-reports`;
const recipientsOf = (role: Role) => `GET /${role}/daily-reports/recipients`;
const sendAs = (role: Role) => `POST /${role}/daily-reports`;
const sent = (role: Role) => school.requestsTo(sendAs(role)).map(({ body }) => body);

const aReport = (more: object = {}) => ({ id: 91, title: 'Lamp', category: 'Request', date: '2026-03-09', ...more });
const giveList = (role: Role, ...reports: object[]) => school.answer(listOf(role), { reports });

const openScreen = async (role: Role) => {
  await renderScreen(SCREENS[role], undefined, { as: role });
  await waitFor(() => expect(school.requestsTo(listOf(role))).toHaveLength(1));
};
const submit = () => press('Submit Report');
const choose = (name: string) => fireEvent.press(screen.getByRole('radio', { name }));
const messageField = () => screen.getByPlaceholderText('Message');

async function fillForm() {
  press('New Report');
  await screen.findByRole('button', { name: 'Send To: Select recipient' });
  choose('Request');
  press(/^Send To/);
  choose('Buildings and grounds');
  fireEvent.changeText(screen.getByPlaceholderText('Subject'), ' Lamp ');
  fireEvent.changeText(messageField(), ' It flickers. ');
}

let openNotifications: () => void;
let comeBack: () => void;
function ScreenWithWayOut() {
  const navigation = useNavigation();
  openNotifications = () => navigation.navigate('Notifications');
  comeBack = navigation.goBack;
  return <StaffDailyReportScreen />;
}

beforeEach(() => setToday(new Date(2026, 2, 10, 12)));
afterEach(() => jest.useRealTimers());

it('says what is missing, and sends a report as the school wants it', async () => {
  await openScreen('teacher');
  press('New Report');
  await screen.findByRole('button', { name: 'Send To: Select recipient' });
  submit();
  const errors = [
    'Please select a category',
    'Please select a recipient',
    'Please enter subject',
    'Please enter message',
  ];
  const named = `Please fix the errors below before submitting\n\n${errors.join('\n')}`;
  expect(alerts()).toEqual([['Validation Error', named]]);
  const shownErrors = () => errors.filter((text) => screen.queryByText(text));
  expect(shownErrors()).toEqual(errors);
  choose('Complaint');
  fireEvent.changeText(messageField(), '  ');
  expect(shownErrors()).toEqual(errors.slice(1));
  press('Close');

  await fillForm();
  expect(shownErrors()).toEqual([]);
  const button = screen.getByRole('button', { name: 'Submit Report' });
  fireEvent.press(button);
  fireEvent.press(button);
  await waitFor(() => expect(alerts().at(-1)).toEqual(['Success', 'Your report has reached: Buildings and grounds']));
  expect(sent('teacher')).toEqual([{ category: 'Request', recipient: 7, subject: 'Lamp', message: 'It flickers.' }]);
  expect(await screen.findByText('Lamp')).toBeVisible();
  expect(hasDraft('dailyReport/teacher')).toBe(false);
  expect(school.requestsTo(recipientsOf('teacher'))).toHaveLength(1);
});

it.each`
  role         | status | reply                                    | message
  ${'teacher'} | ${200} | ${{ success: false, message: 'Closed' }} | ${'Closed'}
  ${'teacher'} | ${422} | ${{ success: false, message: 'Closed' }} | ${'Failed to submit report'}
  ${'staff'}   | ${422} | ${{ success: false, message: 'Closed' }} | ${'Closed'}
  ${'admin'}   | ${200} | ${{ success: false }}                    | ${'Could not submit the report.'}
`('keeps the text of a report that the school refuses ($role, $status)', async ({ role, status, reply, message }) => {
  await openScreen(role);
  await fillForm();
  school.reply(sendAs(role), status, reply);
  const release = school.hold(sendAs(role));
  submit();
  // Nobody has to wait in the form.
  press('Close');
  release();
  await waitFor(() => expect(alerts()).toEqual([['Error', message]]));
  press('New Report');
  expect(messageField()).toHaveProp('value', ' It flickers. ');
  expect(school.requestsTo(listOf(role))).toHaveLength(1);
});

it.each`
  found                    | news                                          | times
  ${'the report'}          | ${aReport({ id: 92, title: 'New' })}          | ${1}
  ${'one of another kind'} | ${aReport({ id: 92, category: 'Complaint' })} | ${2}
  ${'only what was there'} | ${aReport()}                                  | ${2}
`('looks before it sends a report again whose answer was lost, and finds $found', async ({ news, times }) => {
  giveList('staff', aReport());
  await openScreen('staff');
  await fillForm();
  school.drop(sendAs('staff'), 1);
  school.reply(listOf('staff'), 422, {});
  submit();
  await waitFor(() => expect(alerts()[0]).toEqual(['Error', expect.stringMatching(/^Could not confirm/)]));
  giveList('staff', news);
  submit();
  await waitFor(() => expect(alerts().at(-1)?.[0]).toBe('Success'));
  expect(sent('staff')).toHaveLength(times);
  expect(await screen.findByText(news.title)).toBeVisible();
});

it('does not take the last report, which its list lacks, for the next one that never arrived', async () => {
  giveList('staff', aReport());
  await openScreen('staff');
  school.reply(listOf('staff'), 422, {});
  await pullToRefresh();
  giveList('staff', aReport({ id: 92 }), aReport());
  await fillForm();
  school.reply(sendAs('staff'), 502, {});
  submit();
  await waitFor(() => expect(school.requestsTo(listOf('staff'))).toHaveLength(4));
  school.reply(listOf('staff'), 422, {});
  await waitFor(() => expect(alerts()[1]).toEqual(['Error', expect.stringMatching(/^Could not confirm/)]));
});

it('keeps what was written unless the form is closed by its button', async () => {
  await openScreen('staff');
  await fillForm();
  // As a tap beside it does.
  fireEvent(messageField(), 'requestClose');
  press('New Report');
  expect(messageField()).toHaveProp('value', ' It flickers. ');
  press('Close');
  press('New Report');
  expect(messageField()).toHaveProp('value', '');
});

it('makes way for the screen to which a notification leads, and is open again afterwards', async () => {
  await renderScreen(ScreenWithWayOut, undefined, { as: 'staff' });
  await fillForm();
  act(openNotifications);
  await waitFor(() => expect(screen.queryByPlaceholderText('Message')).toBeNull());
  act(comeBack);
  expect(await screen.findByDisplayValue(' It flickers. ')).toBeVisible();
});

it('keeps a late detail out of the report that was opened meanwhile', async () => {
  giveList('staff', aReport({ id: 'a/1', title: 'First' }), aReport({ id: 2, title: 'Second' }));
  const first = 'GET /staff/daily-reports/a%252F1';
  school.answer(first, { status: 'resolved', response: 'Answer to the first' });
  const release = school.hold(first);
  const detail = { response: 'Answer to the second', attachments: [null] };
  school.answer('GET /staff/daily-reports/2', detail);
  await openScreen('staff');
  fireEvent.press(await screen.findByText('First'));
  await waitFor(() => expect(school.requestsTo(first)).toHaveLength(1));
  press('Close');
  fireEvent.press(screen.getByText('Second'));
  await screen.findByText('Answer to the second');
  release();
  // The card of the first takes what came, and keeps what did not.
  expect(await screen.findByText('Resolved')).toBeVisible();
  expect(screen.getAllByText('2026-03-09')).toHaveLength(3);
  expect(screen.queryByText('Answer to the first')).toBeNull();
  expect(screen.getByText('Answer to the second')).toBeVisible();
});

it('never takes a failed load for an empty list', async () => {
  school.reply(listOf('teacher'), 422, { success: false, message: 'Closed' });
  await openScreen('teacher');
  expect(await screen.findByText('Could not load daily reports.')).toBeVisible();
  school.restore(listOf('teacher'));
  press('Retry');
  await screen.findByText('Broken gate at the playground');
  school.reply(listOf('teacher'), 200, { success: false });
  await pullToRefresh();
  expect(screen.getByText('Broken gate at the playground')).toBeVisible();
  expect(alerts()).toEqual([]);
});

it.each`
  role       | status | told
  ${'staff'} | ${422} | ${['Could not load daily reports.', 'Closed']}
  ${'admin'} | ${422} | ${['Closed', 'Closed']}
  ${'admin'} | ${200} | ${['Could not load report details.']}
`('tells $role of reads that are answered with $status', async ({ role, status, told }) => {
  giveList(role, aReport());
  await openScreen(role);
  const refusal = { success: false, message: 'Closed' };
  school.reply(listOf(role), status, refusal);
  school.reply(`GET /${role}/daily-reports/91`, status, refusal);
  await pullToRefresh();
  fireEvent.press(await screen.findByText('Lamp'));
  await waitFor(() => expect(alerts().map(([, text]) => text)).toEqual(told));
  expect(screen.getAllByText('2026-03-09')).toHaveLength(2);
});

it('shows administrators of a school without daily reports that there are none', async () => {
  school.reply(listOf('admin'), 404, {});
  school.reply(recipientsOf('admin'), 404, {});
  await openScreen('admin');
  expect(await screen.findByText('No reports found')).toBeVisible();
  press('New Report');
  fireEvent.press(await screen.findByRole('button', { name: 'Send To: Select recipient' }));
  expect(screen.getByText('No recipients available')).toBeVisible();
  expect(alerts()).toEqual([]);
});
