import { fireEvent, screen } from '@testing-library/react-native';
import { setToday } from '@tests/clock';
import { press, pullToRefresh, renderScreen } from '@tests/screen';
import { ClassTimetableTab } from './ClassTimetableTab';
import { useClassTimetable } from './useClassTimetable';

const ROUTE = 'GET /admin/classes/13/timetable';

function AdminTab() {
  return <ClassTimetableTab load={useClassTimetable(13, 'admin')} room="Room 101" />;
}
const open = () => renderScreen(AdminTab, undefined, { as: 'admin' });
const giveWeek = (timetable: unknown) => school.answer(ROUTE, { timetable });
const openDay = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));

// A Sunday, which this week does not have.
beforeEach(() => setToday(new Date('2027-03-14T10:00')));
afterEach(() => jest.useRealTimers());

it('counts and shows lessons and breaks, and leaves out empty slots', async () => {
  const lesson = (period: number) => ({
    period,
    start_time: '8:00 AM',
    end_time: '08:45',
    subject: `Subject ${period}`,
  });
  giveWeek([
    { day: 'Tuesday', day_code: 'Tue', slots: [{ id: 1, subjects: [] }, null] },
    {
      day: 'Monday',
      day_code: 'MON ',
      slots: [
        lesson(1),
        {
          ...lesson(2),
          subjects: [
            { subject: 'Break', teacher_name: 'n/a' },
            { name: 'Art', teacher_name: 'Daw Hla' },
          ],
        },
        { period: '', subject: 'Lunch Break', start_time: '12:30 PM', end_time: '1:15 PM' },
        { period: 9, subjects: [{ subject: '', name: 'Nameless' }], subject: 'Math' },
        lesson(3),
        lesson(4),
      ],
    },
    null,
  ]);
  await open();
  expect(await screen.findByText('Tuesday Schedule')).toBeVisible();
  expect(screen.getByText('No classes scheduled')).toBeVisible();
  openDay('MON');
  expect(screen.getByText('Monday Schedule')).toBeVisible();
  for (const text of ['4', '1', 'Break Time', '12:30 PM - 1:15 PM • 45 mins', 'Subject 4', 'Daw Hla']) {
    expect(screen.getAllByText(text)[0]).toBeVisible();
  }
  expect(screen.getAllByText('Room 101 • 8:00 AM - 08:45')).toHaveLength(4);
  for (const text of ['n/a', 'Nameless', 'Math']) expect(screen.queryByText(text)).toBeNull();
});

it('tells a class without a timetable from a failed load', async () => {
  school.reply(ROUTE, 422, { success: false, message: 'Closed' });
  await open();
  expect(await screen.findByText('Could not load the data.')).toBeVisible();
  school.reply(ROUTE, 404, {});
  press('Retry');
  expect(await screen.findByText('No timetable available')).toBeVisible();
  school.restore(ROUTE);
  await pullToRefresh();
  expect(await screen.findByText('Sunday Schedule')).toBeVisible();
});

it('keeps the week and the chosen day when another load fails', async () => {
  await open();
  await screen.findByText('Sunday Schedule');
  openDay('Tue');
  school.reply(ROUTE, 422, {});
  await pullToRefresh();
  expect(screen.getByText('Tuesday Schedule')).toBeVisible();
});
