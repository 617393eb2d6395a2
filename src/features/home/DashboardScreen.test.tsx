import { act, screen } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { watchAppState } from '@tests/appState';
import { setToday } from '@tests/clock';
import { press, renderScreen } from '@tests/screen';
import { attendanceService } from '@/features/attendance/attendanceService';
import { followPosition } from '@/platform/location';
import type { PositionWatcher } from '@/platform/locationTypes';
import { DashboardScreen } from './DashboardScreen';
import { StaffPortalDashboardScreen } from './StaffPortalDashboardScreen';

jest.mock('@/platform/location', () => ({ followPosition: jest.fn() }));

const SCHOOL_GATE = { lat: 16.8409, lng: 96.1735 };
const METERS_A_DEGREE = 111_195;

let phone: PositionWatcher;
let changeAppState: ReturnType<typeof watchAppState>;
const walkTo = (metersAway: number) =>
  act(() => phone.onPosition({ ...SCHOOL_GATE, lat: SCHOOL_GATE.lat + metersAway / METERS_A_DEGREE }));

beforeEach(() => {
  jest.mocked(followPosition).mockImplementation((watcher) => {
    phone = watcher;
    return () => {};
  });
  changeAppState = watchAppState();
});
afterEach(() => jest.useRealTimers());

it('lets a teacher check in at the school and out from anywhere', async () => {
  await renderScreen(DashboardScreen, undefined, { as: 'teacher' });
  await screen.findByText('Main campus');
  expect(screen.getByRole('button', { name: 'Check In' })).toBeDisabled();

  await walkTo(50);
  expect(screen.getByText('You are at school location')).toBeVisible();
  press('Check In');
  expect(await screen.findByRole('button', { name: 'Check Out' })).toBeEnabled();
  expect(school.requestsTo('POST /teacher/attendance/check-in')[0]?.body).toBeUndefined();

  await walkTo(5000);
  expect(screen.getByText('Outside range')).toBeVisible();
  press('Check Out');
  expect(await screen.findByRole('button', { name: 'Checked Out' })).toBeDisabled();
  expect(screen.queryByText('--')).toBeNull();
});

it('asks part-time teachers for nothing', async () => {
  const user = { id: 2, name: 'U Kyaw Zin Htet', teacher_type: 'part-time' };
  school.reply('GET /auth/profile', 200, { success: true, data: { user } });
  await renderScreen(DashboardScreen, undefined, { as: 'teacher' });
  expect(await screen.findByText('Pending Leave Requests')).toBeVisible();
  expect(screen.queryByText('Teacher Attendance')).toBeNull();
  expect(school.requestsTo('GET /school/attendance/data')).toEqual([]);
  expect(followPosition).not.toHaveBeenCalled();
});

it('says that it may not know the position, and asks for permission only once', async () => {
  await renderScreen(StaffPortalDashboardScreen, undefined, { as: 'staff' });
  await screen.findByText('Main campus');
  // The system's question covers the app.
  await changeAppState('background');
  await changeAppState('active');
  await act(() => phone.onError('permission_denied'));
  expect(screen.getByText(/Location permission is off/)).toBeVisible();
  expect(jest.mocked(followPosition).mock.calls.map(([, options]) => options.mayAsk)).toEqual([true, false]);
});

it('takes up a check-in that the server already has', async () => {
  await renderScreen(StaffPortalDashboardScreen, undefined, { as: 'staff' });
  await screen.findByText('Main campus');
  await walkTo(0);
  await attendanceService.staffSelfCheckIn();
  press('Check In');
  expect(await screen.findByRole('button', { name: 'Check Out' })).toBeEnabled();
  expect(alerts()).toEqual([]);
});

it('begins anew the next morning, in an app that was never closed', async () => {
  await renderScreen(StaffPortalDashboardScreen, undefined, { as: 'staff' });
  await screen.findByText('Main campus');
  await walkTo(0);
  press('Check In');
  await screen.findByRole('button', { name: 'Check Out' });

  setToday(new Date(Date.now() + 24 * 60 * 60 * 1000));
  school.reply('GET /staff/attendance/daily', 422, {});
  await changeAppState('active');
  await walkTo(0);
  expect(await screen.findByRole('button', { name: 'Check In' })).toBeEnabled();
});
