import { signInAs } from '@tests/signInAs';
import { notificationAPI } from './notificationAPI';
import {
  adminNotificationAPI,
  guardianNotificationAPI,
  staffNotificationAPI,
  teacherNotificationAPI,
} from './notificationClients';

const isRead = '{"is_read":true}';
const sentTries = () =>
  school.requests
    .filter(({ method }) => method !== 'GET')
    .map(({ method, path, body }) => `${method} ${path.replace('/notifications', '')} ${JSON.stringify(body)}`);

beforeEach(() => signInAs('admin'));

it.each([
  [
    'guardian',
    guardianNotificationAPI,
    ['POST /404/read {}', 'PUT /404/read {}', 'PATCH /404/read {}', 'POST /404/mark-read {}', `PATCH /404 ${isRead}`],
    'All guardian notification mark as read endpoints failed. Please check API configuration.',
  ],
  [
    'staff',
    staffNotificationAPI,
    ['POST /404/read {}', 'PUT /404/read {}', `PATCH /404/read ${isRead}`, 'POST /404/mark-read {}'],
    'Failed to mark staff notification as read',
  ],
  [
    'admin',
    adminNotificationAPI,
    [
      'POST /404/read {}',
      'PUT /404/read {}',
      `PATCH /404/read ${isRead}`,
      'POST /404/mark-read {}',
      `PATCH /404 ${isRead}`,
    ],
    'Failed to mark admin notification as read',
  ],
  [
    'push',
    notificationAPI,
    [
      'POST /404/read {}',
      'PUT /404/read {}',
      'POST /404/mark-read {}',
      'PUT /404/mark-read {}',
      `PATCH /404 ${isRead}`,
    ],
    'All mark as read endpoints failed',
  ],
])('tries the ways of marking as read in order for %s', async (_role, api, tries, failure) => {
  await expect(api.markAsRead('404')).rejects.toThrow(failure);
  expect(sentTries()).toEqual(tries);
});

it('stops at the first way that the server takes, and after a push tap at any other refusal', async () => {
  school.reply('POST /notifications/1/read', 405, {});
  school.reply('PUT /notifications/1/read', 200, { success: false });
  await teacherNotificationAPI.markAsRead(1);
  expect(sentTries()).toEqual(['POST /1/read {}', 'PUT /1/read {}', 'PATCH /1/read {}']);

  school.reply('POST /notifications/2/read', 422, {});
  await expect(notificationAPI.markAsRead('2-guardian')).rejects.toThrow('422');
  expect(sentTries()).toHaveLength(4);
});

it.each([
  ['nothing', '', 1],
  ['nothing of success', { message: 'Marked as read' }, 1],
  ["the page of a network's own sign-in", '<html>Sign in</html>', 2],
])('takes %s for what it is where a notification is marked', async (_what, answer, tries) => {
  school.reply('POST /notifications/1/read', 200, answer);
  await teacherNotificationAPI.markAsRead(1);
  expect(sentTries()).toHaveLength(tries);
});

it.each(['../auth/x', '..', '1?a=b'])('keeps the id "%s" from naming another endpoint', async (id) => {
  await expect(notificationAPI.markAsRead(id)).rejects.toThrow();
  for (const { path } of school.requests) expect(path).toMatch(/^\/notifications\/[^/]+(\/(mark-)?read)?$/);
});

it('marks all as read under the names that servers may know the role by', async () => {
  school.reply('POST /notifications/mark-all-read', 200, { success: false, message: 'Unknown role' });
  school.reply('PUT /notifications/mark-all-read', 200, { success: false });
  await expect(guardianNotificationAPI.markAllAsRead()).rejects.toThrow();
  expect(sentTries().map((line) => line.replace(/ .*role":"(\w+)".*/, ' $1'))).toEqual([
    'POST guardian',
    'POST parent',
    'PUT guardian',
    'PUT parent',
  ]);
});

it('reads one inbox as each role does', async () => {
  const record = (role?: string, is_read = false) => ({ id: 1, role, is_read });
  const notifications = [
    record('Guardian'),
    record('guardian', true),
    record(),
    record(''),
    record(' ADMIN '),
    record('staff'),
  ];
  const summary = { total_unread: 9, guardian_unread: 8, staff_unread: 7, admin_unread: 2 };
  school.answer('GET /notifications', { notifications, summary });

  expect(
    await Promise.all([
      guardianNotificationAPI.getUnreadCount(),
      teacherNotificationAPI.getUnreadCount(),
      staffNotificationAPI.getUnreadCount(),
      adminNotificationAPI.getUnreadCount(),
      notificationAPI.getUnreadCount('guardian'),
    ]),
  ).toEqual([2, 1, 7, 3, 8]);
  const listed = async (api: { getNotifications: typeof guardianNotificationAPI.getNotifications }) =>
    (await api.getNotifications()).notifications.length;
  expect(
    await Promise.all(
      [guardianNotificationAPI, teacherNotificationAPI, staffNotificationAPI, adminNotificationAPI].map(listed),
    ),
  ).toEqual([3, 1, 1, 3]);

  school.reply('GET /notifications', 422, {});
  await expect(staffNotificationAPI.getUnreadCount()).rejects.toThrow();
});

it('reads odd rows, and never takes a missing list for an empty one', async () => {
  const odd = { id: 1, role: 'staff', type: 7, title: { en: 'Fire drill' }, message: 'At ten', time_ago: null };
  school.answer('GET /notifications', { 2: odd, 5: null });
  const { notifications } = await staffNotificationAPI.getNotifications();
  expect(notifications).toMatchObject([{ id: 1, type: '7', title: '', message: 'At ten', time_ago: '' }]);

  school.answer('GET /notifications', { summary: { guardian_unread: '2' } });
  await expect(guardianNotificationAPI.getNotifications()).rejects.toThrow();
  expect(await guardianNotificationAPI.getUnreadCount()).toBe(2);
});
