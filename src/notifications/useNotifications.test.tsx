import { act, screen, waitFor } from '@testing-library/react-native';
import { renderScreen } from '@tests/screen';
import { Text } from 'react-native';
import { logout } from '@/core/account/session';
import { emitGlobalRefresh } from '@/core/session/authEvents';
import { noteRead } from './notificationBadges';
import { adminNotificationAPI } from './notificationClients';
import { useNotifications } from './useNotifications';

const Bell = ({ name }: { name: string }) => <Text>{`${name} ${useNotifications('admin').unreadCount}`}</Text>;

it('shows the same count on every bell of a role and follows what is read', async () => {
  await renderScreen(
    () => (
      <>
        <Bell name="left" />
        <Bell name="right" />
      </>
    ),
    {},
    { as: 'admin' },
  );
  await screen.findByText('left 3');
  await adminNotificationAPI.markAllAsRead();
  act(emitGlobalRefresh);
  await screen.findByText('left 0');
  expect(screen.getByText('right 0')).toBeVisible();
});

it('asks for the count that another screen has just loaded only when something has changed', async () => {
  const countRequests = () => school.requestsTo('GET /notifications').length;
  await renderScreen(() => <Bell name="home" />, {}, { as: 'admin' });
  await screen.findByText('home 3');
  screen.unmount();
  await renderScreen(() => <Bell name="menu" />);
  await screen.findByText('menu 3');
  expect(countRequests()).toBe(1);
  act(noteRead);
  await waitFor(() => expect(countRequests()).toBe(2));
});

it('never shows the next user what the last one had not read', async () => {
  await renderScreen(() => <Bell name="last" />, {}, { as: 'admin' });
  await screen.findByText('last 3');
  const answer = school.hold('GET /notifications');
  act(emitGlobalRefresh);
  await act(logout);
  screen.unmount();

  await renderScreen(() => <Bell name="next" />, {}, { as: 'admin' });
  expect(screen.getByText('next 0')).toBeVisible();
  answer();
  await screen.findByText('next 3');
});
