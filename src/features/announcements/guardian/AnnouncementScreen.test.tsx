import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { pressInAlert } from '@tests/alerts';
import { pause } from '@tests/clock';
import { press, pullToRefresh, renderScreen } from '@tests/screen';
import { signInAs } from '@tests/signInAs';
import { type StudentContextValue, useStudentContext } from '@/core/account/StudentContext';
import { todayKey } from '@/dates/calendar';
import type { AnnouncementRouteParams } from '@/notifications/notificationTargets';
import { AnnouncementScreen } from './AnnouncementScreen';
import { announcementAPI } from './announcementAPI';

const CHILD = '/guardian/students/1035';
const LIST = `GET ${CHILD}/announcements`;
const MONTH = `GET ${CHILD}/events/calendar`;
const REFUSAL = { success: false, message: 'Closed' };
const TODAY = new RegExp(`^Day ${Number(todayKey().slice(-2))}$`);

type Navigation = { setParams: (params: AnnouncementRouteParams) => void };
let navigation: Navigation;
let students: StudentContextValue;
function Tab(props: { navigation: Navigation }) {
  navigation = props.navigation;
  students = useStudentContext();
  return <AnnouncementScreen />;
}

const openTab = (params?: AnnouncementRouteParams) => renderScreen(Tab, params, { as: 'guardian' });
const tapNotification = (params: AnnouncementRouteParams) => act(async () => navigation.setParams(params));
const showView = (name: 'List view' | 'Calendar view') => press(name);
const chooseOtherChild = () => act(() => students.setSelectedStudent(students.students[1] as never));
const openAnnouncement = async (title: string) => void fireEvent.press(await screen.findByText(title));
const isMarked = async (answer: string) =>
  (await screen.findByRole('button', { name: answer })).props.accessibilityState?.selected;

it('remembers the answer to a poll for its child, where neither list nor detail carries it', async () => {
  const poll = { id: 2, title: 'Evening', is_poll: true, poll_status: true, content: 'Tea' };
  for (const child of [1035, 1003]) {
    school.answer(`GET /guardian/students/${child}/announcements`, [poll]);
    school.answer(`GET /guardian/students/${child}/announcements/2`, poll);
  }
  await openTab();
  await openAnnouncement('Evening');
  fireEvent.press(await screen.findByRole('button', { name: 'Going' }));
  expect(school.requestsTo('POST /guardian/announcements/2/poll')).toEqual([]);
  await act(async () => pressInAlert('Confirm'));
  expect(await isMarked('Going')).toBe(true);
  expect(school.requestsTo('POST /guardian/announcements/2/poll')).toMatchObject([
    { body: { status: 'going', student_id: 1035 } },
  ]);

  screen.unmount();
  await openTab();
  await openAnnouncement('Evening');
  expect(await isMarked('Going')).toBe(true);
  await chooseOtherChild();
  await openAnnouncement('Evening');
  expect(await isMarked('Going')).toBe(false);
});

it('opens an event of the calendar as that event, though an announcement has the same id', async () => {
  await openTab();
  await screen.findByText('Water festival holiday');
  showView('Calendar view');
  fireEvent.press(await screen.findByRole('button', { name: TODAY }));
  press('Sports day');
  expect(await screen.findByText('Sports ground')).toBeVisible();
  expect(screen.getByText('Photos (2)')).toBeVisible();
  expect(screen.queryByText('Will you attend this event?')).toBeNull();
  expect(school.requests.filter(({ path }) => path.includes('announcements/'))).toEqual([]);
});

it('opens what a notification speaks of once for each tap, in place of what was open', async () => {
  await openTab({ viewMode: 'calendar', eventId: '1', refreshTimestamp: 1 });
  expect(await screen.findByText('Sports ground')).toBeVisible();
  expect(screen.getByText(todayKey())).toBeVisible();
  press('Close');
  await waitFor(() => expect(screen.queryByText('Sports ground')).toBeNull());
  // The tab's own button takes the parameters away.
  await tapNotification({ viewMode: undefined, eventId: undefined, refreshTimestamp: undefined });
  await pause();
  expect(screen.queryByText('Sports ground')).toBeNull();

  await tapNotification({ viewMode: 'calendar', eventId: '1', refreshTimestamp: 2 });
  expect(await screen.findByText('Sports ground')).toBeVisible();
  await tapNotification({ viewMode: 'list', eventId: undefined, announcementId: '1', refreshTimestamp: 3 });
  expect(await screen.findByText('Posted by')).toBeVisible();
  expect(screen.queryByText('Sports ground')).toBeNull();
});

it('fetches an announcement that the list lacks, and has it once when the list brings it meanwhile', async () => {
  const news = { id: 88, title: 'Snow', is_read: false };
  school.answer(`GET ${CHILD}/announcements/88`, news);
  const release = school.hold(`GET ${CHILD}/announcements/88`);
  await openTab({ viewMode: 'list', announcementId: '88', refreshTimestamp: 1 });
  await screen.findByText('Water festival holiday');
  school.answer(LIST, [{ id: 1, title: 'Holiday' }, news]);
  await pullToRefresh();
  await screen.findByText('Holiday');
  release();
  await screen.findByRole('button', { name: 'Close' });
  await waitFor(() => expect(school.requestsTo(`POST ${CHILD}/announcements/88/read`)).toHaveLength(1));
  expect(screen.getAllByLabelText(/^Snow /)).toHaveLength(1);
});

it('builds an event that the month lacks from its own reply, and says so when there is none', async () => {
  const openEvent = (refreshTimestamp: number) =>
    tapNotification({ viewMode: 'calendar', eventId: '77', refreshTimestamp });
  await openTab();
  await openEvent(1);
  expect(await screen.findByText('Could not load event details.')).toBeVisible();
  const data = { title: 'Concert', start_date: '2031-04-05', category: 'event', venue: 'Hall' };
  school.answer('GET /guardian/calendar/events/77', data);
  press('Retry');
  expect(await screen.findByText('Concert')).toBeVisible();
  expect(screen.getByText('2031-04-05')).toBeVisible();
});

it('shows what the month knows of an event when its own reply takes longer than ten seconds', async () => {
  school.hold('GET /guardian/calendar/events/1');
  await openTab({ viewMode: 'calendar', refreshTimestamp: 1 });
  fireEvent.press(await screen.findByRole('button', { name: TODAY }));
  const setTimer = jest.spyOn(globalThis, 'setTimeout');
  press('Sports day');
  const [stopSpinner] = setTimer.mock.calls.find(([, ms]) => ms === 10_000) ?? [];
  setTimer.mockRestore();
  expect(screen.queryByText('Sports ground')).toBeNull();
  act(() => stopSpinner?.());
  expect(screen.getByText('Sports ground')).toBeVisible();
});

it('shows marks once the server has them, and a refused pin after the next load', async () => {
  school.reply(`PUT ${CHILD}/announcements/1/pin`, 422, REFUSAL);
  await openTab();
  await screen.findByText('Water festival holiday');
  const titles = () => screen.getAllByText(/^(Water|Evening|Trip)/).map(({ props }) => props.children);
  const order = titles();
  fireEvent.press(screen.getAllByLabelText(/^Pin: /)[0] as never);
  await waitFor(() => expect(school.requestsTo(`PUT ${CHILD}/announcements/1/pin`)).toHaveLength(1));
  press('Mark all as read');
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Mark all as read' })).toBeNull());
  expect(school.requestsTo(`POST ${CHILD}/announcements/mark-all-read`)[0]?.body).toEqual({ category: 'all' });
  expect(screen.queryByLabelText(/^Unpin: /)).toBeNull();

  await pullToRefresh();
  expect(await screen.findAllByLabelText(/^Unpin: /)).toHaveLength(1);
  expect(titles()).toEqual(order);
});

it('shows nothing of the last child when another one is chosen', async () => {
  await openTab();
  await openAnnouncement('Evening for parents and teachers');
  await screen.findByText('Posted by');
  const release = school.hold('GET /guardian/students/1003/announcements');
  await chooseOtherChild();
  await waitFor(() => expect(screen.queryByText('Posted by')).toBeNull());
  expect(screen.queryByText('Evening for parents and teachers')).toBeNull();
  release();
  expect(await screen.findByText('Evening for parents and teachers')).toBeVisible();
});

it('says when the children have not come, and asks for them again when it is pulled', async () => {
  school.reply('GET /guardian/students', 422, REFUSAL, 1);
  await openTab();
  expect(await screen.findByText('Could not load announcements.')).toBeVisible();
  showView('Calendar view');
  expect(screen.getByText('Could not load calendar events.')).toBeVisible();
  showView('List view');
  await pullToRefresh();
  expect(await screen.findByText('Water festival holiday')).toBeVisible();
});

it.each`
  view               | route    | shown                       | failure                              | none
  ${'List view'}     | ${LIST}  | ${'Water festival holiday'} | ${'Could not load announcements.'}   | ${'No announcements'}
  ${'Calendar view'} | ${MONTH} | ${'Select a date'}          | ${'Could not load calendar events.'} | ${'Select a date'}
`('never tells a failed load of the $view as an empty one', async ({ view, route, shown, failure, none }) => {
  school.reply(route, 422, REFUSAL);
  await openTab();
  showView(view);
  expect(await screen.findByText(failure)).toBeVisible();
  expect(screen.queryByText(none)).toBeNull();
  school.restore(route);
  press('Retry');
  expect(await screen.findByText(shown)).toBeVisible();

  school.reply(route, 422, REFUSAL);
  await pullToRefresh();
  expect(await screen.findByText(shown)).toBeVisible();
  school.reply(route, 404, REFUSAL);
  await pullToRefresh();
  expect(await screen.findByText(none)).toBeVisible();
});

it('never shows the reply for one announcement under the title of another', async () => {
  await openTab();
  const release = school.hold(`GET ${CHILD}/announcements/3`);
  await openAnnouncement('Trip to the botanical garden');
  press('Close');
  await openAnnouncement('Evening for parents and teachers');
  await screen.findByText('Main hall');
  release();
  await pause();
  expect(screen.getByText('Main hall')).toBeVisible();
  expect(screen.queryByText('Last Voting')).toBeNull();
});

it('asks for the newest announcements and those of a month, and marks one as unread', async () => {
  const newest = [{ id: 3, priority: 'high' }];
  const ofMonth = { '2026-03-05': newest };
  school.answer(`${LIST}/recent`, newest);
  school.answer(`${LIST}/calendar`, ofMonth);
  school.answer(`PUT ${CHILD}/announcements/3/unread`, {});
  await signInAs('guardian');
  expect(await announcementAPI.getRecentAnnouncements(1035)).toEqual(newest);
  expect(await announcementAPI.getCalendarAnnouncements(1035, { year: 2026, month: 3 })).toEqual(ofMonth);
  await announcementAPI.markAsUnread(1035, 3);
  expect(school.requestsTo(`${LIST}/recent`)).toMatchObject([{ query: { limit: '3' } }]);
  expect(school.requestsTo(`${LIST}/calendar`)).toMatchObject([{ query: { year: '2026', month: '3' } }]);
});
