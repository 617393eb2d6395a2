import { fireEvent, screen } from '@testing-library/react-native';
import { setToday } from '@tests/clock';
import { pullToRefresh, renderScreen } from '@tests/screen';
import { signInAs } from '@tests/signInAs';
import { FullTimetableScreen } from './FullTimetableScreen';
import { getWeeklySchedule } from './teacherSchedule';

const ROUTE = 'GET /teacher/schedule/full';
const giveWeek = (data: object) => school.answer(ROUTE, data);
const open = () => renderScreen(FullTimetableScreen, undefined, { as: 'teacher' });
const openDay = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));

// A Wednesday.
beforeEach(() => setToday(new Date('2027-03-10T08:10')));
afterEach(() => jest.useRealTimers());

const days = ['Monday', 'Wednesday', 'Thursday'].map((label) => ({ key: label.toLowerCase(), label }));
const times = { start_time: '08:00', end_time: '08:45' };

it("opens on today and believes the school's word on each lesson", async () => {
  school.reply(ROUTE, 422, {});
  await open();
  expect(await screen.findByText('Could not load the data.')).toBeVisible();
  giveWeek({
    stats: { today_classes: 3, weekly_total: 12, free_periods: null },
    days,
    timetable: { thursday: [{ ...times, grade: 'Grade 5', class: 'B', room: ' 7 ', status: 'Completed' }] },
  });
  await pullToRefresh();
  expect(await screen.findByText('Wednesday Schedule')).toBeVisible();
  for (const text of ['12', '0', 'No classes scheduled']) expect(screen.getByText(text)).toBeVisible();
  openDay('Thursday');
  for (const text of ['Grade 5 B', 'Room 7 • 08:00 - 08:45', 'Completed']) expect(screen.getByText(text)).toBeVisible();

  // The next answer names no days, on the next day.
  jest.setSystemTime(new Date('2027-03-11T08:10'));
  openDay('Monday');
  giveWeek({ timetable: { monday: [{ ...times, status: 'FREE' }] } });
  await pullToRefresh();
  expect(await screen.findByText('Free Period')).toBeVisible();
  expect(screen.getByText('Monday Schedule')).toBeVisible();
});

it.each([
  [{ status: 'BREAK' }, ['Break Time']],
  [{ type: 'break', status: 'completed', entries: [{ label: 'Tea' }] }, ['Tea', 'Break']],
  [{ status: 'cancelled', grade: 'Grade 2', colors: { shadow: 'red', text: '#112233' } }, ['Grade 2', 'Upcoming']],
  [
    {
      status: 'ongoing',
      subjects: [{ name: ' ' }],
      entries: [
        { grade: 'Grade 3', class: 'A', room: 5, subjects: [{ subject_id: 1, name: 'Art' }] },
        { subjects: [{ subject_id: '1', name: 'Art' }, { name: 'Music' }, { name: 'Music' }] },
        null,
      ],
    },
    ['Grade 3 A', 'Room 5 • 08:00 - 08:45', 'Art', 'Music', 'Ongoing'],
  ],
])('reads the slot %j', async (slot, texts) => {
  giveWeek({ timetable: { monday: [{ ...times, ...slot }] } });
  await open();
  expect(await screen.findByText(texts[0] ?? '')).toBeVisible();
  for (const text of texts) expect(screen.getByText(text)).toBeVisible();
});

it('hands on the weekly schedule as it came', async () => {
  await signInAs('teacher');
  school.answer('GET /teacher/schedule/weekly', { monday: [null] });
  expect(await getWeeklySchedule()).toEqual({ monday: [null] });
});
