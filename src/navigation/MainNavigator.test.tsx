import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { pause } from '@tests/clock';
import { renderScreen } from '@tests/screen';
import { messageNotificationService } from '@/features/messaging/messageNotificationService';
import { MainNavigator } from './MainNavigator';

const openTab = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));

it.each([
  [
    'guardian',
    'Academic',
    {
      'Class Info': 'ClassInfo',
      Exams: 'Exams',
      Timetable: 'Timetable',
      Attendance: 'Attendance',
      'Academic Report': 'GuardianAcademicReport',
      'Report Card': 'GuardianReportCard',
      Profile: 'Profile',
    },
  ],
  [
    'guardian',
    'Utilities',
    { 'School Info': 'SchoolInfo', Rules: 'Rules', 'School Fees': 'SchoolFees', 'Leave Request': 'LeaveRequest' },
  ],
  [
    'teacher',
    'Academic',
    {
      'My Classes': 'MyClasses',
      Exam: 'ExamsTests {"initialTab":"upcoming"}',
      Subjects: 'TeacherSubjects',
      'My Attendance History': 'TeacherAttendanceHistory',
      'Take Attendance': 'TakeAttendance',
      'Attendance History': 'AttendanceHistorySelection',
      Homework: 'TeacherHomework',
      'Academic Report': 'AcademicReport',
      'Report Card': 'TeacherReportCard',
    },
  ],
  [
    'teacher',
    'Utilities',
    {
      Payslips: 'Payslips',
      'School Info': 'TeacherSchoolInfo',
      Rules: 'TeacherRules',
      'Student Leave Requests': 'StudentLeaveRequests',
      'My Leave Request': 'MyLeaveRequest',
      'Daily Report': 'DailyReport',
    },
  ],
  [
    'staff',
    'Utilities',
    {
      Academic: 'StaffAcademic',
      'School Info': 'StaffSchoolInfo',
      Rules: 'StaffRules',
      'My Leave Request': 'StaffMyLeaveRequest',
      'Daily Report': 'StaffDailyReport',
    },
  ],
  [
    'admin',
    'Academic',
    {
      Exam: 'AdminExams',
      'Student Attendance': 'AdminStudentAttendanceClassList',
      'Teacher Attendance': 'AdminTeacherAttendance',
      'Staff Attendance': 'AdminViewAttendance',
    },
  ],
  [
    'admin',
    'Utilities',
    {
      'School Info': 'AdminSchoolInfo',
      Rules: 'AdminRules',
      'Student Leave Requests': 'AdminStudentLeaveRequests',
      'Teacher Leave Requests': 'AdminTeacherLeaveRequests',
      'Staff Leave Requests': 'AdminStaffLeaveRequests',
      'Daily Report': 'AdminDailyReport',
    },
  ],
])('leads a %s from %s to every screen', async (role, tab, items) => {
  await renderScreen(MainNavigator, undefined, { as: role });
  openTab(tab);
  // The menu is covered as soon as its first item is pressed.
  const buttons = Object.entries(items).map(([name, route]) => [screen.getByRole('button', { name }), route] as const);
  for (const [button, route] of buttons) {
    fireEvent.press(button);
    expect(await screen.findByText(`Route ${route}`)).toBeVisible();
  }
});

it.each([
  ['guardian', '1'],
  ['teacher', '48'],
])('tells a %s of unread messages before their tab is opened', async (role, count) => {
  await renderScreen(MainNavigator, undefined, { as: role });
  expect(await within(screen.getByRole('tab', { name: /Messages/ })).findByText(count)).toBeVisible();
});

it('counts unread messages on their tab', async () => {
  await renderScreen(MainNavigator, undefined, { as: 'guardian' });
  act(() => messageNotificationService.updateTotalUnreadCount(100));
  expect(screen.getByText('99+')).toBeVisible();
  // The bells ask what has come.
  await pause();
  act(() => messageNotificationService.updateTotalUnreadCount(0));
  expect(screen.queryByText('0')).toBeNull();
});
