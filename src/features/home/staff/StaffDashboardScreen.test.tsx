import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { press, renderScreen } from '@tests/screen';
import { StaffDashboardScreen } from './StaffDashboardScreen';

jest.mock('@/platform/location', () => ({ followPosition: () => () => {} }));

it('lets staff check in, see who is at school and decide on leave', async () => {
  school.reply('GET /staff/leave-requests/teachers/pending', 404, {});
  await renderScreen(StaffDashboardScreen, undefined, { as: 'staff' });
  expect(await screen.findByText('Main campus')).toBeVisible();
  expect(screen.getByText('Could not load leave requests.')).toBeVisible();

  press(/^Approve Ye Yint/);
  fireEvent.changeText(screen.getByPlaceholderText('Enter remarks...'), 'ok');
  press('Approve');
  await waitFor(() => expect(alerts()).toEqual([['Success', 'Approved by Ma Thandar Win']]));

  press(/^Teacher Attendance/);
  expect(await screen.findByText('Route StaffTeacherAttendance')).toBeVisible();
});
