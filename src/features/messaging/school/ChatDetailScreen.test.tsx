import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { watchAppState } from '@tests/appState';
import { pause } from '@tests/clock';
import { press, renderScreen } from '@tests/screen';
import { messageNotificationService } from '../messageNotificationService';
import { AdminChatDetailScreen, StaffChatDetailScreen, TeacherChatDetailScreen } from './ChatDetailScreen';

const PATH = '/chat/groups/31/messages';
const hello = { id: 1, content: { original_text: 'Hello' }, is_own_message: false };
const thanks = { id: 2, content: { original_text: 'Thanks' }, is_own_message: true };

const news = { id: 3, content: { original_text: 'News' }, is_own_message: false };

const reply = (route: string, data: unknown) => school.answer(route, data);
const total = () => messageNotificationService.getTotalUnreadCount();

/** Lets the time pass after which a conversation loads again. */
const timers = () => jest.mocked(setInterval).mock.calls.filter(([, delay]) => (delay ?? 0) >= 15_000);
const passTime = () => act(async () => void timers().at(-1)?.[0]());
beforeEach(() => jest.spyOn(globalThis, 'setInterval'));

it.each`
  as           | Screen                     | params                                      | unread | updated      | marks | total
  ${'teacher'} | ${TeacherChatDetailScreen} | ${{ groupId: 31 }}                          | ${0}   | ${undefined} | ${0}  | ${9}
  ${'teacher'} | ${TeacherChatDetailScreen} | ${{ groupId: 31 }}                          | ${2}   | ${undefined} | ${1}  | ${7}
  ${'admin'}   | ${AdminChatDetailScreen}   | ${{ groupId: 31, initialUnreadCount: 3 }}   | ${0}   | ${2}         | ${2}  | ${7}
  ${'admin'}   | ${AdminChatDetailScreen}   | ${{ groupId: 31, initialUnreadCount: '3' }} | ${0}   | ${0}         | ${2}  | ${6}
  ${'staff'}   | ${StaffChatDetailScreen}   | ${{ groupId: 31, studentId: 7 }}            | ${0}   | ${undefined} | ${2}  | ${8}
`(
  'marks read for a $as with $unread unread, $params',
  async ({ as, Screen, params, unread, updated, marks, total: left }) => {
    const data = { messages: [hello], unread_count: unread, has_new_messages: true };
    reply(`GET /${as}${PATH}`, data);
    reply(`GET /${as}/chat/students/7/messages`, data);
    reply(`PUT /${as}${PATH}/read`, { updated_count: updated });
    messageNotificationService.updateTotalUnreadCount(9);
    await renderScreen(Screen, params, { as });
    await screen.findByText('Hello');
    await pause();
    reply(`GET /${as}${PATH}`, { ...data, unread_count: 0 });
    await passTime();
    await pause();
    expect([school.requestsTo(`PUT /${as}${PATH}/read`).length, total()]).toEqual([marks, left]);
  },
);

it('marks what came while the app was away when its user is back', async () => {
  const goTo = watchAppState();
  reply(`GET /teacher${PATH}`, { messages: [hello], unread_count: 0 });
  await renderScreen(TeacherChatDetailScreen, { groupId: 31 }, { as: 'teacher' });
  await screen.findByText('Hello');
  await goTo('background');
  reply(`GET /teacher${PATH}`, { messages: [hello, thanks], unread_count: 1 });
  await passTime();
  await screen.findByText('Thanks');
  await pause();
  expect(school.requestsTo(`PUT /teacher${PATH}/read`)).toEqual([]);
  reply(`GET /teacher${PATH}`, { messages: [hello, thanks], unread_count: 0 });
  await goTo('active');
  await waitFor(() => expect(school.requestsTo(`PUT /teacher${PATH}/read`)).toHaveLength(1));
});

it('keeps a message that was sent while an older list was on its way, and that the next one lacks as well', async () => {
  reply(`GET /teacher${PATH}`, { messages: [hello] });
  await renderScreen(TeacherChatDetailScreen, { groupId: 31 }, { as: 'teacher' });
  await screen.findByText('Hello');
  const answerLate = school.hold(`GET /teacher${PATH}`);
  await passTime();
  reply(`GET /teacher${PATH}`, { messages: [hello, news] });
  reply(`POST /teacher${PATH}`, thanks);
  fireEvent.changeText(screen.getByPlaceholderText('Write a message...'), 'Thanks');
  press('Send');
  await screen.findByRole('button', { name: 'Thanks' });
  answerLate();
  await screen.findByText('News');
  expect(screen.getByText('Thanks')).toBeVisible();
});

it('keeps a conversation on the screen that an administrator is refused later', async () => {
  school.reply(`GET /admin${PATH}`, 404, {});
  await renderScreen(AdminChatDetailScreen, { groupId: 31 }, { as: 'admin' });
  await screen.findByPlaceholderText('Write a message...');
  reply(`GET /admin${PATH}`, { messages: [hello] });
  await passTime();
  await screen.findByText('Hello');
  for (const status of [404, 200]) {
    school.reply(`GET /admin${PATH}`, status, { success: false });
    await passTime();
    await pause();
    expect(screen.getByText('Hello')).toBeVisible();
  }
  expect(alerts()).toEqual([]);
});

it.each`
  as           | Screen                     | params              | shown
  ${'teacher'} | ${TeacherChatDetailScreen} | ${{ studentId: 7 }} | ${'Hello'}
  ${'teacher'} | ${TeacherChatDetailScreen} | ${undefined}        | ${'Failed to load messages'}
  ${'admin'}   | ${AdminChatDetailScreen}   | ${{ studentId: 7 }} | ${'Failed to load messages'}
`('shows "$shown" to a $as for $params', async ({ as, Screen, params, shown }) => {
  reply('GET /teacher/chat/students/7/messages', { messages: [hello], student_name: 'Aung' });
  await renderScreen(Screen, params, { as });
  expect(await screen.findByText(shown)).toBeVisible();
});
