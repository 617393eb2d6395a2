import { act, screen, waitFor } from '@testing-library/react-native';
import { alerts, pressInAlert } from '@tests/alerts';
import { watchAppState } from '@tests/appState';
import { pause } from '@tests/clock';
import { press, pullToRefresh, renderScreen } from '@tests/screen';
import { messageNotificationService } from '../messageNotificationService';
import { MessageScreen } from './MessageScreen';

const GROUPS = 'GET /guardian/groups';
const CREATE = 'POST /guardian/groups';

const mya = { id: 7, name: 'Mya', grade: 'Grade 5', section: 'B' };
const ko = { id: '8', name: 'Ko', grade: 'Grade 2', section: 'A' };
const groupOfMya = {
  group_id: 31,
  name: 'Mya',
  last_message: { content: '[Image]', sender_name: 'Daw Su' },
  last_activity: new Date().toISOString(),
  unread_count: 1,
};
const groupOfKo = { group_id: 32, name: 'Ko', last_message: null, last_activity: '', unread_count: 0 };

const reply = (route: string, data: unknown, times?: number) => school.answer(route, data, times);
const answerWithGroups = (...groups: object[]) => reply(GROUPS, { groups });
const total = () => messageNotificationService.getTotalUnreadCount();

beforeEach(() => {
  reply('GET /guardian/students', [mya, ko]);
  answerWithGroups(groupOfMya, { ...groupOfMya, group_id: 99, name: 'Somebody else', unread_count: 4 });
});

const open = async () => {
  await renderScreen(MessageScreen, undefined, { as: 'guardian' });
  await screen.findByText('Daw Su: [Image]');
};

it('lists each child with its conversation, and opens that of Mya as read', async () => {
  await open();
  expect(screen.getByText('1 unread message')).toBeVisible();
  expect(screen.getByText('Just now')).toBeVisible();
  expect(screen.getByText('NEW')).toBeVisible();
  expect(screen.getByText('Tap to start conversation')).toBeVisible();
  expect(total()).toBe(5);

  press(/Mya/);
  await screen.findByText('Route ChatDetail {"groupId":31,"studentId":7,"studentName":"Mya"}');
  expect(total()).toBe(4);
});

it('shows what was written meanwhile when the user comes back', async () => {
  const enter = watchAppState();
  await open();
  answerWithGroups({ ...groupOfMya, last_message: { content: 'Thank you', sender_name: 'Daw Mar' } });
  await enter('active');
  expect(await screen.findByText('Daw Mar: Thank you')).toBeVisible();
});

it('does not count as unread what is read while the list loads', async () => {
  const answer = school.hold(GROUPS);
  await renderScreen(MessageScreen, undefined, { as: 'guardian' });
  await waitFor(() => expect(school.requestsTo(GROUPS)).toHaveLength(1));
  act(() => messageNotificationService.decrementUnreadCount(1, 31));
  answerWithGroups({ ...groupOfMya, unread_count: 0 });
  answer();
  await screen.findByText('Daw Su: [Image]');
  expect(screen.queryByText('1 unread message')).toBeNull();
  expect(total()).toBe(0);
});

it('creates one group for a child, however often it is tapped', async () => {
  await open();
  const answer = school.hold(CREATE);
  reply(CREATE, { group_id: 32 });
  press(/Ko/);
  press(/Ko/);
  press(/Mya/);
  await waitFor(() => expect(school.requestsTo(CREATE)).toHaveLength(1));
  answer();
  await screen.findByText('Route ChatDetail {"groupId":32,"studentId":"8","studentName":"Ko"}');
  expect(school.requestsTo(CREATE).map(({ body }) => body)).toEqual([{ student_id: '8' }]);
  expect(school.requestsTo(GROUPS)).toHaveLength(2);
});

it.each`
  answer                | told
  ${{ success: false }} | ${'Failed to create group'}
  ${{ success: true }}  | ${'Failed to create group'}
`('opens nothing after $answer', async ({ answer, told }) => {
  await open();
  school.reply(CREATE, 200, answer);
  press(/Ko/);
  await waitFor(() => expect(alerts()).toEqual([['Error', told]]));
  expect(screen.getByText('NEW')).toBeVisible();
});

it('looks for a group whose creation was not answered before it creates another', async () => {
  await open();
  school.lose(CREATE);
  school.reply(GROUPS, 422, {}, 1);
  press(/Ko/);
  await waitFor(() => expect(alerts()).toEqual([['Error', expect.stringMatching(/^Could not confirm/)]]));
  answerWithGroups(groupOfMya, groupOfKo);
  press(/Ko/);
  await screen.findByText(/^Route ChatDetail {"groupId":32/);
  expect(school.requestsTo(CREATE)).toHaveLength(1);
});

it.each`
  what                   | status | body                                     | told
  ${'a refused request'} | ${422} | ${{ success: false, message: 'Closed' }} | ${'Closed'}
  ${'a refusal'}         | ${200} | ${{ success: false }}                    | ${'Failed to load messages'}
`('keeps the conversations and the total after $what', async ({ status, body, told }) => {
  await open();
  school.reply(GROUPS, status, body);
  await pullToRefresh();
  await waitFor(() => expect(alerts()).toEqual([['Error', told]]));
  expect(screen.getByText('Daw Su: [Image]')).toBeVisible();
  expect(total()).toBe(5);
});

it('takes a missing list of groups for an empty one', async () => {
  school.reply(GROUPS, 404, {});
  await renderScreen(MessageScreen, undefined, { as: 'guardian' });
  expect(await screen.findAllByText('NEW')).toHaveLength(2);
  expect(total()).toBe(0);
});

it('loads again by the clock of the server, and tells of one failure at a time', async () => {
  reply(GROUPS, { groups: [groupOfMya], poll_interval_seconds: 0.05 });
  await open();
  await waitFor(() => expect(school.requestsTo(GROUPS).length).toBeGreaterThan(2));
  // A failed load is followed by the next after the usual five minutes.
  school.reply(GROUPS, 422, {});
  await waitFor(() => expect(alerts()).toHaveLength(1));
  await pullToRefresh();
  await pause();
  expect(alerts()).toHaveLength(1);
  act(() => pressInAlert('OK'));
  await pullToRefresh();
  await waitFor(() => expect(alerts()).toHaveLength(2));
});
