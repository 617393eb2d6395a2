import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { alerts, pressInAlert } from '@tests/alerts';
import { pause } from '@tests/clock';
import { press, renderScreen } from '@tests/screen';
import { FlatList } from 'react-native';
import { i18n } from '@/i18n/i18n';
import type { ScreenProps } from '@/routing/defineRoutes';
import { messageNotificationService } from '../messageNotificationService';
import type { MessagingParams } from '../routes';
import { ChatDetailScreen } from './ChatDetailScreen';

type ChatDetailProps = ScreenProps<MessagingParams, 'ChatDetail'>;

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

const reply = (route: string, data: unknown) => school.reply(route, 200, { success: true, data });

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

let navigation: ChatDetailProps['navigation'];
function ObservedScreen(props: ChatDetailProps) {
  navigation = props.navigation;
  return <ChatDetailScreen {...props} />;
}

it('loads the first page again for a notification and in another language, and keeps what is being written', async () => {
  reply(`GET ${PATH}`, { messages: [message(1)] });
  await renderScreen(ObservedScreen, { groupId: 31 }, { as: 'guardian' });
  await screen.findByText('Text 1');
  fireEvent.changeText(screen.getByPlaceholderText('Write a message...'), 'Half a');
  reply(`GET ${PATH}`, { messages: [message(1), message(2)] });
  await act(async () => navigation.setParams({ groupId: '31' }));
  expect(await screen.findByText('Text 2')).toBeVisible();
  await act(() => i18n.changeLanguage('zh'));
  await waitFor(() => expect(pages()).toHaveLength(3));
  expect(screen.getByDisplayValue('Half a')).toBeVisible();
  await act(() => i18n.changeLanguage('en'));
});

it('sends a message once more when the server took the parent for a teacher', async () => {
  reply('GET /guardian/groups/5020/messages', { messages: [message(1)] });
  await renderScreen(ChatDetailScreen, { groupId: 5020 }, { as: 'both' });
  await screen.findByText('Text 1');
  fireEvent.changeText(screen.getByPlaceholderText('Write a message...'), 'Hello');
  press('Send');
  await screen.findByText('Hello');
  expect(school.requestsTo('POST /guardian/groups/5020/messages')).toHaveLength(2);
  expect(alerts()).toEqual([]);
});

it.each`
  params                  | text                         | canRetry
  ${undefined}            | ${'Failed to load messages'} | ${false}
  ${{ groupId: '../7?' }} | ${'Gone'}                    | ${true}
`('says so where there is nothing to show for $params', async ({ params, text, canRetry }) => {
  school.reply('GET /guardian/groups/..%2F7%3F/messages', 422, { message: 'Gone' });
  await renderScreen(ChatDetailScreen, params, { as: 'guardian' });
  expect(await screen.findByText(text)).toBeVisible();
  expect(screen.queryByPlaceholderText('Write a message...')).toBeNull();
  expect(!!screen.queryByRole('button', { name: 'Retry' })).toBe(canRetry);
  await pause();
});
