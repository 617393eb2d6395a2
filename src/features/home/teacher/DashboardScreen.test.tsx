import { screen, waitFor } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { watchAppState } from '@tests/appState';
import { setToday } from '@tests/clock';
import { watchPosition } from '@tests/phonePosition';
import { press, pullToRefresh, renderScreen } from '@tests/screen';
import { attendanceService } from '@/features/attendance/attendanceService';
import { DashboardScreen } from './DashboardScreen';

const CHECK_IN = 'POST /teacher/attendance/check-in';
const DAILY = 'GET /teacher/attendance/daily';
const CLASSES = 'GET /teacher/today-classes';
const TOMORROW = new Date(Date.now() + 24 * 60 * 60 * 1000);

let phone: ReturnType<typeof watchPosition>;
let changeAppState: ReturnType<typeof watchAppState>;

beforeEach(() => {
  phone = watchPosition();
  changeAppState = watchAppState();
});
afterEach(() => jest.useRealTimers());

async function openAtSchool() {
  await renderScreen(DashboardScreen, undefined, { as: 'teacher' });
  await screen.findByText('Main campus');
  await phone.walkTo(0);
}

const answerWith = (...statuses: string[]) =>
  school.answer(CLASSES, {
    classes: statuses.map((status, index) => ({ period_id: index, grade: `Grade ${index}`, status })),
  });

it('lets a teacher check in at the school and out from anywhere', async () => {
  await renderScreen(DashboardScreen, undefined, { as: 'teacher' });
  await screen.findByText('Main campus');
  expect(screen.getByRole('button', { name: 'Check In' })).toBeDisabled();

  await phone.walkTo(50);
  expect(screen.getByText('You are at school location')).toBeVisible();
  press('Check In');
  expect(await screen.findByRole('button', { name: 'Check Out' })).toBeEnabled();
  expect(school.requestsTo(CHECK_IN)[0]?.body).toBeUndefined();

  await phone.walkTo(5000);
  expect(screen.getByText('Outside range')).toBeVisible();
  press('Check Out');
  expect(await screen.findByRole('button', { name: 'Checked Out' })).toBeDisabled();
  expect(screen.queryByText('--')).toBeNull();
});

it('keeps the times of the day on the device, for that day', async () => {
  school.answer(DAILY, { records: [] });
  await openAtSchool();
  press('Check In');
  await screen.findByRole('button', { name: 'Check Out' });

  screen.unmount();
  await renderScreen(DashboardScreen);
  expect(await screen.findByRole('button', { name: 'Check Out' })).toBeVisible();

  screen.unmount();
  setToday(TOMORROW);
  await renderScreen(DashboardScreen);
  expect(await screen.findByRole('button', { name: 'Check In' })).toBeVisible();
});

it('finds out whether the school took a check-in whose answer was lost', async () => {
  await openAtSchool();
  await attendanceService.teacherSelfCheckIn();
  school.drop(CHECK_IN);
  press('Check In');
  expect(await screen.findByRole('button', { name: 'Check Out' })).toBeEnabled();
  expect(alerts()).toEqual([]);
});

it('asks part-time teachers for nothing, and still loads the rest of their day', async () => {
  const user = { id: 2, name: 'U Kyaw Zin Htet', teacher_type: 'part-time' };
  school.answer('GET /auth/profile', { user });
  answerWith('ongoing');
  await renderScreen(DashboardScreen, undefined, { as: 'teacher' });
  expect(await screen.findByText('Pending Leave Requests')).toBeVisible();
  expect(screen.queryByText('Teacher Attendance')).toBeNull();

  answerWith('ongoing', 'upcoming');
  await pullToRefresh();
  expect(screen.getByText('2 Classes')).toBeVisible();
  expect(school.requestsTo('GET /school/attendance/data')).toEqual([]);
  expect(phone.followPosition).not.toHaveBeenCalled();
});

it('shows the lessons of the day by their status, and loads everything once', async () => {
  const LOADED = [CLASSES, DAILY, 'GET /teacher/leave-requests/pending', 'GET /auth/profile'];
  const counts = () => LOADED.map((route) => school.requestsTo(route).length);
  answerWith('completed', 'ongoing', 'cancelled');
  await openAtSchool();
  expect(await screen.findByText('3 Classes')).toBeVisible();
  expect([screen.getAllByText('Completed').length, screen.getAllByText('Ongoing').length]).toEqual([1, 1]);
  expect(counts()).toEqual([1, 1, 1, 1]);

  answerWith('completed', 'ongoing', 'cancelled', 'upcoming');
  await pullToRefresh();
  expect(screen.getByText('4 Classes')).toBeVisible();
  await waitFor(() => expect(counts()).toEqual([2, 2, 2, 2]));

  // A failed refresh keeps what stood, but never the lessons of another day.
  school.reply(CLASSES, 422, {});
  school.reply('GET /teacher/leave-requests/pending', 422, {});
  await pullToRefresh();
  expect(screen.getByText('Grade 3')).toBeVisible();
  expect(screen.queryByText('Could not load leave requests.')).toBeNull();
  setToday(TOMORROW);
  await changeAppState('active');
  expect(await screen.findByText('Could not load the data.')).toBeVisible();
  expect(screen.queryByText('Grade 3')).toBeNull();
});

it('says that there are no lessons only when the school says so', async () => {
  school.reply(CLASSES, 200, { success: false });
  await openAtSchool();
  expect(await screen.findByText('Could not load the data.')).toBeVisible();
  expect(screen.getByText('-- Classes')).toBeVisible();
  expect(alerts()).toEqual([]);

  school.reply(CLASSES, 404, {});
  press('Retry');
  expect(await screen.findByText('No classes scheduled for today')).toBeVisible();
});
