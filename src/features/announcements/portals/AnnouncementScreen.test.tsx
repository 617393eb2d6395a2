import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { alerts, pressInAlert } from '@tests/alerts';
import { pause } from '@tests/clock';
import { press, pullToRefresh, renderScreen } from '@tests/screen';
import { signInAs } from '@tests/signInAs';
import { logout } from '@/core/account/session';
import { ownedStore } from '@/core/session/ownedStore';
import { monthKey, monthOf } from '@/dates/calendar';
import type { AnnouncementRouteParams } from '@/notifications/notificationTargets';
import {
  AdminAnnouncementsScreen,
  StaffAnnouncementScreen,
  StaffAnnouncementTab,
  TeacherAnnouncementScreen,
} from './AnnouncementScreen';
import { announcementService, staffAnnouncementService } from './announcementServices';

const SCREENS = {
  teacher: TeacherAnnouncementScreen,
  staff: StaffAnnouncementTab,
  admin: AdminAnnouncementsScreen,
};
type Role = keyof typeof SCREENS;

const REFUSAL = { success: false, message: 'Closed' };
const MONTH = monthKey(monthOf(new Date()));

const openTab = (role: Role, params?: AnnouncementRouteParams, as: string = role) =>
  renderScreen(SCREENS[role], params, { as });
const showView = (name: 'Announcements' | 'Calendar') => press(name);
const openAnnouncement = async (title: string) => void fireEvent.press(await screen.findByText(title));
const answer = async (name: string) => {
  fireEvent.press(await screen.findByRole('button', { name }));
  await act(async () => pressInAlert('Confirm'));
};
const markedAnswers = async () => {
  const buttons = await screen.findAllByRole('button', { name: /^(Going|Not Sure|Not Going)$/ });
  return buttons.filter(({ props }) => props.accessibilityState?.selected).length;
};

it.each`
  role         | unread | told
  ${'teacher'} | ${1}   | ${[]}
  ${'staff'}   | ${2}   | ${[['Error', 'Closed']]}
`('leaves $unread unread for the $role after a refused mark', async ({ role, unread, told }) => {
  school.reply(`POST /${role}/announcements/1/read`, 422, REFUSAL);
  await openTab(role);
  await screen.findByText('Staff meeting');
  fireEvent.press(screen.getAllByLabelText(/^Mark as read: /)[0] as never);
  expect(screen.getAllByLabelText(/^Mark as read: /)).toHaveLength(1);
  await waitFor(() => expect(alerts()).toEqual(told));
  await waitFor(() => expect(screen.getAllByLabelText(/^Mark as read: /)).toHaveLength(unread));
  expect(school.requestsTo(`POST /${role}/announcements/1/read`)).toHaveLength(1);
});

it('puts back only the announcement whose change was refused', async () => {
  school.reply('POST /admin/announcements/2/pin', 200, { success: true, data: { is_pinned: false }, message: 'Full' });
  const release = school.hold('POST /admin/announcements/2/pin');
  await openTab('admin');
  await screen.findByText('Water festival holiday');
  const pins = screen.getAllByLabelText(/^Pin: /);
  fireEvent.press(pins[1] as never);
  fireEvent.press(pins[0] as never);
  expect(screen.getAllByLabelText(/^Unpin: /)).toHaveLength(2);
  await act(async () => release());
  await waitFor(() => expect(alerts()).toEqual([['Error', 'Full']]));
  expect(screen.getAllByLabelText(/^Unpin: /)).toHaveLength(1);
});

it("finds the pins of the office staff's tab, and keeps them out of their page", async () => {
  school.answer('GET /staff/announcements', [{ id: 5, title: 'Snow' }]);
  await signInAs('staff');
  await ownedStore.write('corporate_pinned_announcements', [5]);
  await renderScreen(StaffAnnouncementTab);
  expect(await screen.findByLabelText('Unpin: Snow')).toBeVisible();
  screen.unmount();
  await renderScreen(StaffAnnouncementScreen);
  expect(await screen.findByLabelText('Pin: Snow')).toBeVisible();
});

it('counts an announcement as read that only a notification has opened', async () => {
  const unread = { id: 99, title: 'Snow', is_read: false };
  const summary = { unread_count: '1' };
  school.answer('GET /staff/announcements', { announcements: [], summary });
  school.answer('GET /staff/announcements/99', unread);
  school.reply('POST /staff/announcements/99/read', 200, { success: true });
  const release = school.hold('GET /staff/announcements/99');
  await openTab('staff', { announcementId: '99', refreshTimestamp: 1 });
  await screen.findByRole('button', { name: 'Mark all as read' });
  release();
  await screen.findByText('Snow');
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Mark all as read' })).toBeNull());
});

it('remembers the answer to a poll for the account that gave it', async () => {
  const poll = { id: 2, title: 'Evening', is_poll: true, poll_status: true };
  school.answer('GET /teacher/announcements', { data: [poll] });
  school.answer('GET /teacher/announcements/2', poll);
  await openTab('teacher');
  await openAnnouncement('Evening');
  await answer('Going');
  await waitFor(() => expect(school.requestsTo('GET /teacher/announcements/2')).toHaveLength(2));

  for (const [login, marked] of [
    ['teacher', 1],
    ['both', 0],
    ['teacher', 1],
  ] as const) {
    screen.unmount();
    await logout();
    await openTab('teacher', undefined, login);
    await openAnnouncement('Evening');
    expect(await markedAnswers()).toBe(marked);
  }
});

it('keeps the answer to a poll in its list when an older load of it arrives late', async () => {
  const detail = 'GET /teacher/announcements/2';
  school.answer(detail, { id: 2, is_poll: true, poll_status: true });
  const answerLate = school.hold(detail);
  await openTab('teacher');
  const openPoll = () => openAnnouncement('Evening for parents and teachers');
  await openPoll();
  await waitFor(() => expect(school.requestsTo(detail)).toHaveLength(1));
  press('Close');
  school.restore(detail);
  await openPoll();
  await answer('Going');
  await waitFor(() => expect(school.requestsTo(detail)).toHaveLength(3));
  answerLate();
  await pause();
  press('Close');
  school.reply(detail, 422, REFUSAL);
  await openPoll();
  expect(await markedAnswers()).toBe(1);
});

it.each`
  role         | asks
  ${'teacher'} | ${'poll'}
  ${'staff'}   | ${'poll'}
  ${'admin'}   | ${'event'}
`('asks the $role about each $asks only', async ({ role, asks }) => {
  await openTab(role);
  await openAnnouncement('Evening for parents and teachers');
  await screen.findByText('Posted by');
  expect(screen.queryByText('Will you attend this event?') !== null).toBe(asks === 'poll');
  press('Close');
  await act(async () => showView('Calendar'));
  press(new RegExp(`^${new Date().getDate()} `));
  fireEvent.press(await screen.findByText('Sports day'));
  await screen.findByText('Sports ground');
  expect(screen.queryByText('Will you attend this event?') !== null).toBe(asks === 'event');
});

it.each([
  ['teacher', announcementService],
  ['staff', staffAnnouncementService],
])('can tell the school whether a %s comes to an event', async (role, { updateAttendance }) => {
  const route = `POST /${role}/calendar/events/1/attendance`;
  school.answer(route, {});
  await signInAs(role);
  await updateAttendance(1, 'not_going');
  expect(school.requestsTo(route)).toMatchObject([{ body: { attending: 'no' } }]);
});

it('offers the three answers to an event again when the server refuses one', async () => {
  await openTab('admin', { activeTab: 'calendar', eventId: '1', refreshTimestamp: 1 });
  school.reply('POST /admin/calendar/events/1/attendance', 200, { success: false, message: 'Too late' }, 1);
  await answer('Not Sure');
  expect(school.requestsTo('POST /admin/calendar/events/1/attendance')).toMatchObject([
    { body: { attending: 'maybe' } },
  ]);
  await waitFor(() => expect(alerts()).toContainEqual(['Error', 'Too late']));
  expect(await markedAnswers()).toBe(0);
  await answer('Not Sure');
  expect(await screen.findByText('Your response has been recorded')).toBeVisible();
});

it('keeps the answer to an event when an older load of it arrives late', async () => {
  const detail = 'GET /admin/calendar/events/1';
  const openEvent = async () => fireEvent.press(await screen.findByText('Sports day'));
  school.answer(detail, { id: 1, title: 'Sports day', has_attendance: true, user_response: null });
  const answerLate = school.hold(detail);
  await openTab('admin', { activeTab: 'calendar' });
  press(new RegExp(`^${new Date().getDate()} `));
  await openEvent();
  await waitFor(() => expect(school.requestsTo(detail)).toHaveLength(1));
  press('Close');
  school.restore(detail);
  await openEvent();
  await answer('Going');
  expect(await screen.findByText('Your response has been recorded')).toBeVisible();
  answerLate();
  await pause();
  expect(screen.getByText('Your response has been recorded')).toBeVisible();
});

it.each`
  role         | params                                     | route
  ${'teacher'} | ${{ announcementId: '2' }}                 | ${'POST /teacher/announcements/2/poll'}
  ${'admin'}   | ${{ activeTab: 'calendar', eventId: '1' }} | ${'POST /admin/calendar/events/1/attendance'}
`('tells the $role that an answer was taken, though the reply was lost', async ({ role, params, route }) => {
  await openTab(role, { ...params, refreshTimestamp: 1 });
  school.lose(route);
  await answer('Not Sure');
  if (role === 'admin') await screen.findByText('Your response has been recorded');
  else await waitFor(async () => expect(await markedAnswers()).toBe(1));
  await pause();
  expect(school.requestsTo(route)).toHaveLength(1);
  expect(alerts()).toHaveLength(1);
});

const EVENTS = [
  { id: 8, title: 'Concert', start_date: `${MONTH}-07T14:00:00`, start_time: `${MONTH}-07 14:00:00` },
  { id: 9, title: 'Race', start_date: `${MONTH}-07T09:00:00` },
  { id: 10, title: 'Last month', start_date: '2020-04-07T09:00:00' },
];

it.each`
  role         | titles                 | dayQueries
  ${'teacher'} | ${['Race', 'Concert']} | ${[{ date: `${MONTH}-07` }]}
  ${'staff'}   | ${['Concert', 'Race']} | ${[]}
`('shows the events of a day in the order of the $role', async ({ role, titles, dayQueries }) => {
  const route = `GET /${role}/calendar/events`;
  school.answer(route, { events: role === 'teacher' ? EVENTS.slice(0, 2) : EVENTS });
  await openTab(role, { activeTab: 'calendar', refreshTimestamp: 1 });
  expect(await screen.findByText('Select a date to view events')).toBeVisible();
  press(/^7 /);
  await screen.findByText('Race');
  expect(screen.getAllByText(/^(Race|Concert|Last month)$/).map(({ props }) => props.children)).toEqual(titles);
  expect(screen.getByText('2:00 PM')).toBeVisible();
  expect(school.requestsTo(route).flatMap(({ query }) => (query.date ? [query] : []))).toEqual(dayQueries);

  press('Next Month');
  expect(await screen.findByText('Select a date to view events')).toBeVisible();
  const title = () => screen.getByText(/^\w+ 20\d\d$/).props.children;
  const nextMonth = title();
  showView('Announcements');
  showView('Calendar');
  expect(title()).toBe(nextMonth);
  await waitFor(() => expect(school.requestsTo(route)).toHaveLength(3 + dayQueries.length));
});

it.each`
  role         | told
  ${'teacher'} | ${0}
  ${'staff'}   | ${2}
`('keeps the list of the $role when a pull fails, and says when there is none', async ({ role, told }) => {
  school.reply(`GET /${role}/announcements`, 422, REFUSAL, 1);
  await openTab(role);
  expect(await screen.findByText('Could not load announcements.')).toBeVisible();
  press('Retry');
  await screen.findByText('Staff meeting');
  school.reply(`GET /${role}/announcements`, 422, REFUSAL);
  await pullToRefresh();
  expect(screen.getByText('Staff meeting')).toBeVisible();
  expect(alerts()).toEqual(Array(told).fill(['Error', 'Closed']));
});

it('marks everything as read for a teacher in the first way that the server knows', async () => {
  school.reply('POST /teacher/announcements/mark-all-read', 422, REFUSAL);
  school.reply('PUT /teacher/announcements/mark-all-read', 200, { success: false });
  await openTab('teacher');
  await screen.findByText('Staff meeting');
  press('Mark all as read');
  expect(screen.queryByLabelText(/^Mark as read: /)).toBeNull();
  await waitFor(() => expect(school.requestsTo('POST /teacher/announcements/read-all')).toHaveLength(1));
  expect(school.requestsTo('PUT /teacher/announcements/read-all')).toEqual([]);
});
