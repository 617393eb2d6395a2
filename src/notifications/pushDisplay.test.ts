import { browserPush } from '@/platform/push.web';
import type { PushMessage } from '@/platform/pushTypes';
import { displayPushNotification } from './pushDisplay';

it.each<[string, PushMessage, string[] | undefined]>([
  ['both parts', { notification: { title: 'A', body: 'B' }, data: { title: 'C' } }, ['A', 'B']],
  ['data alone', { data: { title: 'A', message: 'B' } }, ['A', 'B']],
  ['the older names', { data: { notification_title: 'A', notification_body: 'B' } }, ['A', 'B']],
  ['no title', { data: { body: 'B' } }, ['Tavenor', 'B']],
  ['an empty title, which counts', { notification: { title: '', body: 'B' }, data: { title: 'C' } }, ['', 'B']],
  ['no body', { notification: { title: 'A', body: null } }, ['A', '']],
  ['nothing to say', { notification: { title: '' }, data: { type: 'homework' } }, undefined],
])('shows a message with %s', async (_what, message, expected) => {
  browserPush.shown = [];
  expect(await displayPushNotification(message)).toBe(expected !== undefined);
  const [shown] = browserPush.shown;
  expect(shown && [shown.title, shown.body]).toEqual(expected);
  if (shown) expect(shown.data).toEqual(message.data ?? {});
});
