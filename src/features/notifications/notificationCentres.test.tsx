import { screen, waitFor } from '@testing-library/react-native';
import { pause } from '@tests/clock';
import { countEvents } from '@tests/countEvents';
import { press, pullToRefresh, renderScreen } from '@tests/screen';
import { onRead } from '@/notifications/notificationBadges';
import { NotificationsScreen } from './NotificationsScreen';
import { AdminNotificationScreen, StaffNotificationScreen } from './PortalNotificationScreen';

const refusal = { success: false, message: 'Closed today' };

const readings = countEvents(onRead);

it('opens at once what a notification speaks of, and lets the bells ask again once the server has marked it', async () => {
  await renderScreen(AdminNotificationScreen, {}, { as: 'admin' });
  await screen.findByText('New exam');
  const answer = school.hold('POST /notifications/2/read');
  press('New exam');
  expect(screen.getByText('Route AdminExams')).toBeVisible();
  expect(readings()).toBe(0);
  answer();
  await waitFor(() => expect(readings()).toBe(1));
});

it('shows what is unread even when the server counts nothing', async () => {
  const notifications = [{ id: 1, role: 'staff', title: 'Fire drill' }];
  school.answer('GET /notifications', { notifications, summary: { staff_unread: 0 } });
  await renderScreen(StaffNotificationScreen, {}, { as: 'staff' });
  await screen.findByText('Fire drill');
  expect(screen.getByText('New')).toBeVisible();
  expect(screen.getAllByText('1')).toHaveLength(2);
  expect(school.requestsTo('GET /notifications')).toHaveLength(1);
});

it('counts by itself once all is marked, though the server still counts what it lists no more', async () => {
  school.answer('GET /notifications', { notifications: [], summary: { admin_unread: 2 } });
  await renderScreen(AdminNotificationScreen, {}, { as: 'admin' });
  await screen.findByText('New');
  expect(screen.queryByText(/caught up/)).toBeNull();
  press('Mark all as read');
  await screen.findByText(/caught up/);
  await pause();
  expect(screen.queryByText('New')).toBeNull();
});

it.each([
  ['guardian', NotificationsScreen, 'Sports day'],
  ['admin', AdminNotificationScreen, 'New exam'],
])(
  'keeps the notifications of a %s when another load fails, and never calls a failure good news',
  async (login, Screen, title) => {
    school.reply('GET /notifications', 422, refusal);
    await renderScreen(Screen, undefined, { as: login });
    await screen.findByText('Closed today');
    expect(screen.queryByText(/caught up/)).toBeNull();

    school.restore('GET /notifications');
    press('Retry');
    await screen.findByText(title);

    school.reply('GET /notifications', 200, refusal);
    await pullToRefresh();
    await screen.findByText('Failed to load notifications');
    expect(screen.getByText(title)).toBeVisible();
  },
);

it('shows a guardian as unread again what the server did not mark', async () => {
  await renderScreen(NotificationsScreen, undefined, { as: 'guardian' });
  await screen.findByText('4');
  for (const method of ['POST', 'PUT']) school.reply(`${method} /notifications/mark-all-read`, 422, refusal);
  school.reply('GET /notifications', 422, refusal);
  press('Mark all as read');
  expect(screen.queryByText('4')).toBeNull();
  await screen.findByText('4');
});

it('shows the notification of a push message as read, also when the list is older than the mark', async () => {
  const notifications = [{ id: '2-guardian', role: 'Guardian', title: 'New homework' }];
  school.answer('GET /notifications', { notifications });
  school.hold('POST /notifications/2/read');
  await renderScreen(NotificationsScreen, { pendingReadNotificationId: '2-guardian' }, { as: 'guardian' });
  await screen.findByText('New homework');
  await waitFor(() => expect(screen.queryByText('1')).toBeNull());
  expect(school.requestsTo('GET /notifications')).toHaveLength(1);
});
