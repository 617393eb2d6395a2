import { screen, waitFor } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { watchAppState } from '@tests/appState';
import { pause, setToday } from '@tests/clock';
import { watchPosition } from '@tests/phonePosition';
import { press, pullToRefresh, renderScreen } from '@tests/screen';
import { attendanceService } from '@/features/attendance/attendanceService';
import { StaffPortalDashboardScreen } from './StaffPortalDashboardScreen';

let phone: ReturnType<typeof watchPosition>;
let changeAppState: ReturnType<typeof watchAppState>;

beforeEach(async () => {
  phone = watchPosition();
  changeAppState = watchAppState();
  await renderScreen(StaffPortalDashboardScreen, undefined, { as: 'staff' });
  await screen.findByText('Main campus');
});
afterEach(() => jest.useRealTimers());

it('says that it may not know the position, and asks for permission only once', async () => {
  // The system's question covers the app.
  await changeAppState('background');
  await changeAppState('active');
  await phone.fail('permission_denied');
  expect(screen.getByText(/Location permission is off/)).toBeVisible();
  expect(phone.followPosition.mock.calls.map(([, options]) => options.mayAsk)).toEqual([true, false]);
});

it('takes up what the server already has, and tells of any other refusal', async () => {
  await phone.walkTo(0);
  await attendanceService.staffSelfCheckIn();
  press('Check In');
  expect(await screen.findByRole('button', { name: 'Check Out' })).toBeEnabled();
  expect(alerts()).toEqual([]);

  school.reply('POST /staff/attendance/check-out', 422, { message: 'Too early' }, 1);
  press('Check Out');
  await waitFor(() => expect(alerts()).toEqual([['Error', 'Too early']]));

  await attendanceService.staffSelfCheckOut();
  press('Check Out');
  expect(await screen.findByRole('button', { name: 'Checked Out' })).toBeDisabled();
  expect(alerts()).toHaveLength(1);
});

it('begins anew the next morning, in an app that was never closed', async () => {
  await phone.walkTo(0);
  press('Check In');
  await waitFor(() => expect(school.requestsTo('POST /staff/attendance/check-in')).toHaveLength(1));
  await pause();
  // The second of two quick taps would end the day.
  expect(screen.queryByRole('button', { name: 'Check Out' })).toBeNull();
  await screen.findByRole('button', { name: 'Check Out' });

  setToday(new Date(Date.now() + 24 * 60 * 60 * 1000));
  school.reply('GET /staff/attendance/daily', 422, {});
  await changeAppState('active');
  await phone.walkTo(0);
  expect(await screen.findByRole('button', { name: 'Check In' })).toBeEnabled();
});

it('loads once for a pull, and leads on to all attendance', async () => {
  const LOADED = ['/school/attendance/data', '/staff/attendance/daily', '/auth/profile'].map((path) => `GET ${path}`);
  const counts = () => LOADED.map((route) => school.requestsTo(route).length);
  expect(counts()).toEqual([1, 1, 1]);
  await pullToRefresh();
  expect(counts()).toEqual([2, 2, 2]);

  press(/^Student Attendance/);
  expect(await screen.findByText('Route StaffStudentAttendanceClassList')).toBeVisible();
});
