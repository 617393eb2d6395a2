import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { alerts, pressInAlert } from '@tests/alerts';
import { watchAppState } from '@tests/appState';
import { pause, setToday } from '@tests/clock';
import { press, renderScreen } from '@tests/screen';
import { signInAs } from '@tests/signInAs';
import { FlatList } from 'react-native';
import { STORAGE_KEYS } from '@/core/session/config';
import { getActiveRole } from '@/core/session/storedSession';
import { i18n } from '@/i18n/i18n';
import { noteNews } from '@/notifications/notificationBadges';
import { store } from '@/platform/store';
import { messageNotificationService } from '../messageNotificationService';
import { ChatDetailScreen } from './ChatDetailScreen';

const PATH = '/guardian/groups/31/messages';

const message = (id: number, more: object = {}) => ({
  id,
  sender: { type: 'admin', name: 'U Soe' },
  content: { original_text: `Text ${id}` },
  sent_at: '2026-03-05T03:00:00Z',
  is_own_message: false,
  ...more,
});
const messages = (first: number, last: number, more?: object) =>
  Array.from({ length: last - first + 1 }, (_, index) => message(first + index, more));

const reply = (route: string, data: unknown) => school.answer(route, data);

const open = async (last: string) => {
  await renderScreen(ChatDetailScreen, { groupId: 31, studentName: 'Mya' }, { as: 'guardian' });
  await screen.findByText(last);
};

/** The newest first, also those that are not drawn. */
const shownIds = () => screen.UNSAFE_getByType(FlatList).props.data.map(({ id }: { id: number }) => id);
const scrollToTop = () => act(async () => screen.UNSAFE_getByType(FlatList).props.onEndReached());
const pages = () => school.requestsTo(`GET ${PATH}`).map(({ query }) => query);

it('asks for older messages at the top, and misses none when one is deleted meanwhile', async () => {
  reply(`GET ${PATH}`, { messages: messages(21, 70, { is_own_message: true }), unread_count: 0 });
  await open('Text 70');
  expect(screen.getByText('Mya')).toBeVisible();
  expect(pages()).toEqual([{ page: '1', per_page: '50' }]);

  reply(`DELETE ${PATH}/70`, {});
  fireEvent(screen.getByText('Text 70'), 'longPress');
  press('Delete');
  await act(async () => pressInAlert('Delete'));
  expect(alerts()).toEqual([
    ['Delete Message', 'Are you sure you want to delete this message?'],
    ['Success', 'Message deleted successfully'],
  ]);
  reply(`GET ${PATH}`, { messages: messages(20, 69) });
  await scrollToTop();
  reply(`GET ${PATH}`, { messages: messages(1, 19) });
  await scrollToTop();
  await scrollToTop();
  expect(pages().map(({ page }) => page)).toEqual(['1', '1', '2']);
  expect(shownIds()).toEqual(Array.from({ length: 69 }, (_, index) => 69 - index));
});

it('keeps the older messages that somebody reads when the newest load again', async () => {
  const enter = watchAppState();
  setToday(new Date(2026, 2, 10, 8));
  reply(`GET ${PATH}`, { messages: messages(51, 100) });
  await open('Text 100');
  reply(`GET ${PATH}`, { messages: messages(1, 50) });
  await scrollToTop();
  reply(`GET ${PATH}`, { messages: messages(52, 101) });
  jest.setSystemTime(new Date(2026, 2, 10, 9));
  await enter('active');
  await screen.findByText('Text 101');
  expect(shownIds()).toEqual(Array.from({ length: 101 }, (_, index) => 101 - index));
  jest.useRealTimers();
});

it.each([
  ['somebody comes back to the app', (enter: ReturnType<typeof watchAppState>) => enter('active')],
  ['a notification comes', () => act(noteNews)],
  ['the list counts more than before', () => act(() => messageNotificationService.updateTotalUnreadCount(1))],
  [
    'somebody writes',
    () => {
      fireEvent.changeText(screen.getByPlaceholderText('Write a message...'), 'Hello?');
      press('Send');
    },
  ],
])('shows in the open conversation what the school has written when %s', async (_when, happen) => {
  const enter = watchAppState();
  messageNotificationService.updateTotalUnreadCount(0);
  reply(`GET ${PATH}`, { messages: [message(1)] });
  await open('Text 1');
  reply(`POST ${PATH}`, message(3, { is_own_message: true }));
  reply(`GET ${PATH}`, { messages: messages(1, 3) });
  await happen(enter);
  await screen.findByText('Text 2');
  expect(shownIds()).toEqual([3, 2, 1]);
});

it('shows messages that have odd fields, and marks them read beside', async () => {
  messageNotificationService.updateTotalUnreadCount(5);
  const answerLate = school.hold(`PUT ${PATH}/read`);
  reply(`PUT ${PATH}/read`, { updated_count: 2 });
  reply(`GET ${PATH}`, { messages: [null, { id: 1 }, message(2)], unread_count: '2' });
  await open('Text 2');
  expect(screen.getByText(/Admin/)).toBeVisible();
  expect(messageNotificationService.getTotalUnreadCount()).toBe(5);
  answerLate();
  await waitFor(() => expect(messageNotificationService.getTotalUnreadCount()).toBe(3));
});

it('loads the first page again in another language', async () => {
  reply(`GET ${PATH}`, { messages: [message(1)] });
  await open('Text 1');
  reply(`GET ${PATH}`, { messages: [message(1), message(2)] });
  await act(() => i18n.changeLanguage('zh'));
  expect(await screen.findByText('Text 2')).toBeVisible();
  await act(() => i18n.changeLanguage('en'));
});

it('asks a teacher before it opens the conversation about an own child', async () => {
  await renderScreen(ChatDetailScreen, { groupId: '5020' }, { as: 'both' });
  expect(await screen.findByText('Switch to Guardian role?')).toBeVisible();
  expect(school.requestsTo('GET /guardian/groups/5020/messages')).toEqual([]);
  press('Switch');
  // The app opens anew, and this first.
  await waitFor(async () =>
    expect(await store.getItem('@tavenor_pending_push_navigation')).toContain('"groupId":"5020"'),
  );
  expect(await getActiveRole()).toBe('guardian');
});

it('sends a message once more when the server took the parent for a teacher', async () => {
  reply('GET /guardian/groups/5020/messages', { messages: [message(1)] });
  await signInAs('both');
  const asTeacher = await store.getItem(STORAGE_KEYS.ACTIVE_CONTEXT);
  await store.setItem(STORAGE_KEYS.ACTIVE_ROLE, 'guardian');
  await renderScreen(ChatDetailScreen, { groupId: 5020 });
  await screen.findByText('Text 1');
  await store.setItem(STORAGE_KEYS.ACTIVE_CONTEXT, asTeacher ?? '');
  school.reply(
    'POST /guardian/groups/5020/messages',
    403,
    { message: 'Active context does not allow this endpoint' },
    1,
  );
  fireEvent.changeText(screen.getByPlaceholderText('Write a message...'), 'Hello');
  press('Send');
  await waitFor(() => expect(school.requestsTo('POST /guardian/groups/5020/messages')).toHaveLength(2));
  expect(alerts()).toEqual([]);
});

it.each`
  params                  | text                         | canRetry
  ${undefined}            | ${'Failed to load messages'} | ${false}
  ${{ groupId: '../7?' }} | ${'Gone'}                    | ${true}
`('says so where there is nothing to show for $params', async ({ params, text, canRetry }) => {
  school.reply('GET /guardian/groups/..%252F7%3F/messages', 422, { message: 'Gone' });
  await renderScreen(ChatDetailScreen, params, { as: 'guardian' });
  expect(await screen.findByText(text)).toBeVisible();
  expect(screen.queryByPlaceholderText('Write a message...')).toBeNull();
  expect(!!screen.queryByRole('button', { name: 'Retry' })).toBe(canRetry);
  await pause();
});
