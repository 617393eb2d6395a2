import { screen, waitFor } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { setToday } from '@tests/clock';
import { press, pullToRefresh, renderScreen } from '@tests/screen';
import { signInAs } from '@tests/signInAs';
import { ClassRecordDetailScreen } from './ClassRecordDetailScreen';
import { ClassRecordsScreen } from './ClassRecordsScreen';
import { getClassRecordDetail } from './classRecordsService';
import { OngoingClassScreen, UpcomingClassScreen } from './LessonScreen';
import { describeWeek, schoolWeek } from './schoolWeek';

const ROUTE = 'GET /teacher/class-records';

afterEach(() => jest.useRealTimers());

it.each([
  ['2025-01-11', 'Jan 5 - 11, 2025'],
  ['2025-01-05', 'Jan 5 - 11, 2025'],
  ['2025-02-01', 'Jan 26 - Feb 1, 2025'],
  ['2024-12-31', 'Dec 29, 2024 - Jan 4, 2025'],
])('writes the week of %s as "%s"', (day, title) => {
  expect(describeWeek(schoolWeek(day, 0))).toBe(title);
});

it('shows under each week its own lessons, however late those of another come', async () => {
  setToday(new Date('2025-01-08T10:00'));
  const release = school.hold(ROUTE);
  await renderScreen(ClassRecordsScreen, undefined, { as: 'teacher' });
  await waitFor(() => expect(school.requestsTo(ROUTE)).toHaveLength(1));
  press('Previous week');
  await waitFor(() => expect(school.requestsTo(ROUTE)).toHaveLength(2));
  expect(school.requestsTo(ROUTE).map(({ query }) => query)).toEqual([
    { start_date: '2025-01-05', end_date: '2025-01-11' },
    { start_date: '2024-12-29', end_date: '2025-01-04' },
  ]);
  release();
  expect((await screen.findAllByText('2024-12-30'))[0]).toBeVisible();
  expect(screen.getByText('Dec 29, 2024 - Jan 4, 2025')).toBeVisible();
  expect(screen.queryByText('2025-01-06')).toBeNull();

  school.reply(ROUTE, 422, { success: false, message: 'No rights' });
  await pullToRefresh();
  await waitFor(() => expect(alerts()).toEqual([['Error', 'No rights']]));
  expect(screen.getAllByText('2024-12-30')[0]).toBeVisible();
  press('Next week');
  expect(await screen.findByText('Could not load the data.')).toBeVisible();
  school.answer(ROUTE, { records: [], summary: { total_classes: 4 } });
  press('Next week');
  expect(await screen.findByText('No class records for this week')).toBeVisible();
  expect(screen.queryByText('Week Summary')).toBeNull();
});

it.each([
  [{ present: '20', absent: '2', leave: 1 }, '20/23'],
  [{ present: 'many' }, 'No data available'],
  [undefined, 'No data available'],
])('adds up the counts %j', async (params, total) => {
  await renderScreen(ClassRecordDetailScreen, params);
  expect(screen.getByText(total)).toBeVisible();
});

it("leads from a lesson that goes on to its attendance, and invents no one's", async () => {
  await renderScreen(UpcomingClassScreen);
  expect(screen.getByText('No data available')).toBeVisible();
  expect(screen.queryByRole('button', { name: 'Take Attendance' })).toBeNull();
  screen.unmount();
  await renderScreen(OngoingClassScreen, { grade: 'Grade 5 B', subject: 'Art', time: '8:00' });
  press('Take Attendance');
  expect(await screen.findByText('Route TakeAttendance {"grade":"Grade 5 B"}')).toBeVisible();
});

it('hands on a single record as it came', async () => {
  await signInAs('teacher');
  school.answer('GET /teacher/class-records/5', { id: 5, students: [null] });
  expect(await getClassRecordDetail(5)).toEqual({ id: 5, students: [null] });
});
