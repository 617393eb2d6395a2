import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { watchAppState } from '@tests/appState';
import { pause, setToday } from '@tests/clock';
import { press, pullToRefresh, renderScreen } from '@tests/screen';
import { Linking, Pressable } from 'react-native';
import { useStudentContext } from '@/core/account/StudentContext';
import { AttendanceScreen } from './AttendanceScreen';

let mockPhone: string | undefined;
jest.mock('@/platform/buildSettings', () => ({
  readBuildSettings: () => ({ API_BASE_URL: 'http://control.sample.school/api/v1', SCHOOL_PHONE: mockPhone }),
}));

const [FIRST, SECOND] = [1035, 1003];
const routes = (child: number) =>
  ['', '/summary', '/stats'].map((part) => `GET /guardian/students/${child}/attendance${part}`) as [
    string,
    string,
    string,
  ];
const succeed = (child: number, days: object[], summary: object = {}) => {
  const [list, ...others] = routes(child);
  school.answer(list, days);
  for (const route of others) school.answer(route, summary);
};
const refuse = (child: number) => {
  for (const route of routes(child)) school.reply(route, 422, { success: false, message: 'Closed' });
};

const absentDay = { id: 1, date: '2026-03-03', status: 'absent', remarks: '', periods: [] };

let changeAppState: ReturnType<typeof watchAppState>;

beforeEach(() => {
  mockPhone = undefined;
  setToday(new Date(2026, 2, 10, 12));
  changeAppState = watchAppState();
});
afterEach(() => jest.useRealTimers());

it('says how today goes and which absence nobody has explained', async () => {
  const openUrl = jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error('No dialer'));
  mockPhone = '+9512345678';
  const periods = [
    { id: 1, label: 'Myanmar', period_number: 1, status: 'absent' },
    { id: 7, label: 'Art', period_number: 7, status: null },
  ];
  const explained = { ...absentDay, date: '2026-03-09', remarks: 'Fever' };
  const thisDay = { date: '2026-03-10', status: 'present', check_in_time: '08:05:00', periods };
  succeed(FIRST, [thisDay, explained, absentDay], { percentage: 92.5, present: 18, current_month_percentage: 91.7 });
  await renderScreen(AttendanceScreen, undefined, { as: 'guardian' });

  expect(await screen.findByText('Absent Today (Myanmar)')).toBeVisible();
  for (const text of ['Su Myat Aung', 'Check In: 8:05 AM', '93%', '91.7%'])
    expect(screen.getByText(text)).toBeVisible();
  const message = 'Your child was absent on Mar 3 without any reason provided.';
  expect(screen.getByText(message)).toBeVisible();
  press('Contact School');
  expect(openUrl).toHaveBeenCalledWith('tel:+9512345678');

  press('Dismiss alert');
  await changeAppState('active');
  expect(school.requestsTo(routes(FIRST)[0])).toHaveLength(2);
  expect(screen.queryByText(message)).toBeNull();
  mockPhone = undefined;
  await pullToRefresh();
  expect(await screen.findByText(message)).toBeVisible();
  expect(screen.queryByText('Contact School')).toBeNull();
});

function ScreenWithChildren() {
  const { students, setSelectedStudent } = useStudentContext();
  return (
    <>
      <AttendanceScreen />
      {students.map((child) => (
        <Pressable key={child.id} role="button" aria-label={`${child.id}`} onPress={() => setSelectedStudent(child)} />
      ))}
    </>
  );
}

it("never shows one child's attendance as another's", async () => {
  succeed(FIRST, [absentDay], { percentage: 71 });
  refuse(SECOND);
  await renderScreen(ScreenWithChildren, undefined, { as: 'guardian' });
  await screen.findByText('71%');

  press(`${SECOND}`);
  expect(await screen.findByText('Could not load the data.')).toBeVisible();
  expect(screen.queryByText('Unexpected Absence')).toBeNull();

  const lateAnswers = routes(FIRST).map(school.hold);
  press(`${FIRST}`);
  await waitFor(() => expect(school.requestsTo(routes(FIRST)[0]).length).toBeGreaterThan(1));
  succeed(SECOND, [], { percentage: 98 });
  press(`${SECOND}`);
  await screen.findByText('98%');
  for (const answer of lateAnswers) answer();
  await pause();
  expect(screen.getByText('98%')).toBeVisible();
  expect(screen.queryByText('Unexpected Absence')).toBeNull();
});

it('says how things stand when the guardian comes back to the app', async () => {
  const yesterday = { date: '2026-03-10', status: 'present' };
  succeed(FIRST, [yesterday], { percentage: 90 });
  await renderScreen(AttendanceScreen, undefined, { as: 'guardian' });
  expect(await screen.findByText('Present Today')).toBeVisible();

  setToday(new Date(2026, 2, 11, 7, 30));
  refuse(FIRST);
  await changeAppState('active');
  expect(screen.getByText('90%')).toBeVisible();
  expect(screen.queryByText('Present Today')).toBeNull();

  await pause();
  succeed(FIRST, [yesterday, { date: '2026-03-11', status: 'late' }]);
  await changeAppState('active');
  expect(await screen.findByText('Late Today')).toBeVisible();
});

it('asks for the children again when they could not be had', async () => {
  succeed(FIRST, [], { percentage: 90 });
  school.reply('GET /guardian/students', 422, {}, 1);
  await renderScreen(AttendanceScreen, undefined, { as: 'guardian' });
  expect(await screen.findByText('Could not load the data.')).toBeVisible();
  press('Retry');
  expect(await screen.findByText('90%')).toBeVisible();
});

it('shows the days of a month, and none of them under another month', async () => {
  const periods = [{ id: 1, label: 'Art', start_time: '09:00', end_time: '09:45', status: 'EXCUSED' }];
  succeed(FIRST, [{ ...absentDay, status: 'late', remarks: 'Bus', periods }]);
  await renderScreen(AttendanceScreen, undefined, { as: 'guardian' });
  fireEvent.press(await screen.findByRole('tab', { name: 'History' }));
  expect(await screen.findByText('03 March 2026')).toBeVisible();

  press('Late 2026-03-03');
  for (const text of ['Art', '09:00 - 09:45', 'Unknown', 'Bus']) expect(screen.getByText(text)).toBeVisible();
  press('Close');

  refuse(FIRST);
  press('Previous Month');
  expect(await screen.findByText('Could not load the data.')).toBeVisible();
  expect(screen.getByText('February 2026')).toBeVisible();
  expect(school.requestsTo(routes(FIRST)[0]).at(-1)?.query).toEqual({ month: '2', year: '2026' });
});
