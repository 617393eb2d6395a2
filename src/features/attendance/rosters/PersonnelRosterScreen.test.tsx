import { fireEvent, screen } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { pullToRefresh, renderScreen } from '@tests/screen';
import {
  AdminStaffAttendanceScreen,
  AdminTeacherAttendanceScreen,
  StaffTeacherAttendanceScreen,
  StaffViewAttendanceScreen,
} from './PersonnelRosterScreen';

const PEOPLE = [
  { id: 1, name: 'Daw Hla', department: 'Office', status: 'LATE' },
  { id: 2, name: 'U Ba', department: ' ', status: 'present' },
  { id: 3, name: 'Ko Tun', department: null, status: 'sick' },
  null,
];
const OTHER_ROSTERS = { teachers: [{ id: 9 }], staffs: [{ id: 9 }], staff: [{ id: 9 }] };
const dayWith = (data: object) => ({ success: true, data: { date: '2026-03-07', ...data } });
const expectCounts = (present: number, absent: number, late: number) => {
  for (const count of [`Present: ${present}`, `Absent: ${absent}`, `Late: ${late}`]) screen.getByLabelText(count);
};

it.each`
  role       | Screen                          | path                            | list          | block        | date                 | absent
  ${'staff'} | ${StaffTeacherAttendanceScreen} | ${'/staff/attendance/teachers'} | ${'teachers'} | ${'stats'}   | ${'Date - 7.3.2026'} | ${0}
  ${'staff'} | ${StaffViewAttendanceScreen}    | ${'/staff/attendance/roster'}   | ${'staffs'}   | ${'stats'}   | ${'Date - 7.3.2026'} | ${1}
  ${'admin'} | ${AdminTeacherAttendanceScreen} | ${'/admin/attendance/teachers'} | ${'teachers'} | ${'summary'} | ${'07/03/2026'}      | ${0}
  ${'admin'} | ${AdminStaffAttendanceScreen}   | ${'/admin/attendance/staff'}    | ${'staff'}    | ${'summary'} | ${'07/03/2026'}      | ${0}
`('shows $role the roster of $path', async ({ role, Screen, path, list, block, date, absent }) => {
  school.reply(`GET ${path}`, 200, dayWith({ ...OTHER_ROSTERS, [list]: PEOPLE }));
  await renderScreen(Screen, undefined, { as: role });
  await screen.findByText(date);
  expectCounts(1, absent, 1);
  expect(screen.getByText(/^View Only: /)).toBeVisible();

  fireEvent.changeText(screen.getByPlaceholderText(/^Search by name/), ' OFF');
  expect([screen.queryByText('Daw Hla'), screen.queryByText('U Ba')]).toEqual([expect.anything(), null]);

  school.reply(`GET ${path}`, 200, dayWith({ [list]: PEOPLE, [block]: { present: 30 }, view_only: false }));
  await pullToRefresh();
  expectCounts(30, 0, 0);
  expect(screen.queryByText(/^View Only: /)).toBeNull();

  school.reply(`GET ${path}`, 422, { success: false, message: 'Holiday' });
  await pullToRefresh();
  expectCounts(30, 0, 0);
  expect(alerts()).toEqual([['Error', 'Holiday']]);
});
