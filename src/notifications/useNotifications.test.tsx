import { act, screen } from '@testing-library/react-native';
import { renderScreen } from '@tests/screen';
import { Text } from 'react-native';
import { emitGlobalRefresh } from '@/core/session/authEvents';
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
