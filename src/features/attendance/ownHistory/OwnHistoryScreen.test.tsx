import { screen } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { press, pullToRefresh, renderScreen } from '@tests/screen';
import { signInAs } from '@tests/signInAs';
import { StaffMyAttendanceHistoryScreen, TeacherAttendanceHistoryScreen } from './OwnHistoryScreen';
import { getOwnMonth, OWN_HISTORY_PORTALS } from './ownHistoryPortals';

const answerWithDays = (role: string, count: number) => {
  const records = Array.from({ length: count }, (_, index) => ({ id: `${index}`, date: `Day ${index + 1}` }));
  school.answer(`GET /${role}/attendance/daily`, { records });
};

it.each`
  role         | Screen
  ${'teacher'} | ${TeacherAttendanceHistoryScreen}
  ${'staff'}   | ${StaffMyAttendanceHistoryScreen}
`('never shows a month of the $role under the name of another', async ({ role, Screen }) => {
  const now = new Date();
  const monthBefore = new Date(now.getFullYear(), now.getMonth() - 1, 1);
  const nameOf = (month: Date) => `${month.toDateString().slice(4, 7)} ${month.getFullYear()}`;
  answerWithDays(role, 3);
  await renderScreen(Screen, undefined, { as: role });
  await screen.findByText('Day 3');
  expect(screen.getByText(nameOf(now))).toBeVisible();

  school.reply(`GET /${role}/attendance/summary`, 422, { success: false, message: 'Closed' });
  await pullToRefresh();
  expect(screen.getByText('Day 3')).toBeVisible();

  press('Previous Month');
  expect(screen.getByText(nameOf(monthBefore))).toBeVisible();
  expect(screen.queryByText('Day 3')).toBeNull();
  await screen.findByText('Could not load the data.');
  expect(screen.queryByText('0%')).toBeNull();
  expect(alerts()).toEqual([
    ['Error', 'Closed'],
    ['Error', 'Closed'],
  ]);
});

it.each`
  month | days  | pages
  ${1}  | ${30} | ${['1', '2']}
  ${1}  | ${29} | ${['1']}
  ${4}  | ${30} | ${['1']}
`(
  'asks for pages $pages when month $month begins with $days days, and lists each day once',
  async ({ month, days, pages }) => {
    await signInAs('teacher');
    answerWithDays('teacher', days);
    const { records } = await getOwnMonth(OWN_HISTORY_PORTALS.teacher, { year: 2026, month });
    expect(school.requestsTo('GET /teacher/attendance/daily').map(({ query }) => query.page)).toEqual(pages);
    expect(records).toHaveLength(days);
  },
);

it('shows a long month without its last day when the second page is refused', async () => {
  await signInAs('teacher');
  answerWithDays('teacher', 30);
  const getDays: typeof OWN_HISTORY_PORTALS.teacher.getDays = (month, year, page) =>
    page === 2 ? Promise.reject(new Error('Closed')) : OWN_HISTORY_PORTALS.teacher.getDays(month, year, page);
  const { records } = await getOwnMonth({ ...OWN_HISTORY_PORTALS.teacher, getDays }, { year: 2026, month: 1 });
  expect(records).toHaveLength(30);
});
