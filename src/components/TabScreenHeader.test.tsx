import { screen } from '@testing-library/react-native';
import { press, renderScreen } from '@tests/screen';
import type { AppRole } from '@/core/session/types';
import { TabScreenHeader } from './TabScreenHeader';

const Tab = ({ route }: { route: { params: { role: AppRole } } }) => (
  <TabScreenHeader title="Academic" userRole={route.params.role} />
);

it.each<[AppRole, string, string]>([
  ['guardian', 'Notifications', 'Settings'],
  ['teacher', 'TeacherNotification', 'TeacherProfile'],
  ['staff', 'StaffNotification', 'StaffProfile'],
  ['admin', 'AdminNotification', 'AdminProfile'],
])('opens the notifications and the account of a %s', async (role, notifications, account) => {
  for (const [button, route] of [
    ['Notifications', notifications],
    ['Settings', account],
  ] as const) {
    await renderScreen(Tab, { role }, { as: role });
    press(button);
    expect(await screen.findByText(`Route ${route}`)).toBeVisible();
    screen.unmount();
  }
});
