import type { AppRole } from '@/core/session/types';
import { type NotificationPayload, resolveNavigationTarget } from './notificationTargets';

const ROLES: AppRole[] = ['guardian', 'teacher', 'staff', 'admin'];
const CENTRES = ['Notifications', 'TeacherNotification', 'StaffNotification', 'AdminNotification'];

const open = (role: AppRole, data: NotificationPayload) => {
  const target = resolveNavigationTarget(role, data);
  return [target.kind === 'tab' ? `tab ${target.tab}` : target.screen, target.params];
};

beforeEach(() => jest.spyOn(Date, 'now').mockReturnValue(1000));
afterEach(() => jest.restoreAllMocks());

// An empty place means the role's notification centre.
it.each`
  type                     | guardian                | teacher                   | staff                                | admin
  ${'announcement'}        | ${'tab Announce'}       | ${'tab Announce'}         | ${'tab Announce'}                    | ${'tab Announce'}
  ${'event_created'}       | ${'tab Announce'}       | ${'tab Announce'}         | ${'tab Announce'}                    | ${'tab Announce'}
  ${'exam_updated'}        | ${'Exams'}              | ${'ExamsTests'}           | ${''}                                | ${'AdminExams'}
  ${'examiner_assignment'} | ${'Exams'}              | ${'ExamsTests'}           | ${''}                                | ${''}
  ${'exam_scheduled'}      | ${'Exams'}              | ${''}                     | ${''}                                | ${''}
  ${'grade_entry'}         | ${''}                   | ${'ExamsTests'}           | ${''}                                | ${''}
  ${'homework'}            | ${'GuardianHomework'}   | ${'TeacherHomework'}      | ${''}                                | ${'AdminHomework'}
  ${'attendance'}          | ${'Attendance'}         | ${'AttendanceHistory'}    | ${'StaffStudentAttendanceClassList'} | ${''}
  ${'LEAVE'}               | ${'LeaveRequest'}       | ${'StudentLeaveRequests'} | ${'StaffTeacherLeaveRequests'}       | ${'AdminStudentLeaveRequests'}
  ${'student_leave'}       | ${''}                   | ${''}                     | ${''}                                | ${'AdminStudentLeaveRequests'}
  ${'teacher_leave'}       | ${''}                   | ${''}                     | ${'StaffTeacherLeaveRequests'}       | ${'AdminTeacherLeaveRequests'}
  ${'staff_leave'}         | ${''}                   | ${''}                     | ${''}                                | ${'AdminStaffLeaveRequests'}
  ${'daily_report'}        | ${'GuardianReportCard'} | ${'DailyReport'}          | ${'StaffDailyReport'}                | ${'AdminDailyReport'}
  ${'academic'}            | ${'GuardianReportCard'} | ${''}                     | ${''}                                | ${''}
  ${'fees'}                | ${'SchoolFees'}         | ${''}                     | ${''}                                | ${''}
  ${'constructor'}         | ${''}                   | ${''}                     | ${''}                                | ${''}
`('opens the screen of each role for "$type"', ({ type, ...expected }) => {
  const opened = ROLES.map((role) => open(role, { type, screen: 'Dashboard' })[0]);
  expect(opened).toEqual(ROLES.map((role, index) => expected[role] || CENTRES[index]));
});

it.each<[AppRole, NotificationPayload, unknown[]]>([
  [
    'guardian',
    { type: 'event_created', event_id: '5', id: '42' },
    ['tab Announce', { viewMode: 'calendar', eventId: '5', notificationId: '42', refreshTimestamp: 1000 }],
  ],
  [
    'teacher',
    { type: 'announcement', announcementId: '5', id: '42' },
    ['tab Announce', { activeTab: 'announcements', announcementId: '5', notificationId: '42', refreshTimestamp: 1000 }],
  ],
  [
    'staff',
    { type: 'announcement', announcement_id: '5', id: '42' },
    ['tab Announce', { activeTab: 'announcements', announcementId: '5', refreshTimestamp: 1000 }],
  ],
  ['teacher', { type: 'grade_entry', exam_id: '9' }, ['ExamsTests', { initialTab: 'completed', examId: '9' }]],
  ['staff', { type: 'attendance', class_id: '7', target: 'teacher' }, ['StaffTeacherAttendance', undefined]],
  ['staff', { type: 'attendance', classId: '7' }, ['StaffStudentAttendance', { classId: '7', className: '' }]],
  // Without a type, a screen is opened as it is named, whatever the role.
  ['admin', { screen: 'Announce' }, ['tab Announce', { screen: 'Announce', refreshTimestamp: 1000 }]],
  [
    'teacher',
    { screen: 'SchoolFees', x: '1' },
    ['SchoolFees', { screen: 'SchoolFees', x: '1', refreshTimestamp: 1000 }],
  ],
  ['admin', { notification_id: '42', id: '7' }, ['AdminNotification', { pendingReadNotificationId: '42' }]],
  ['guardian', { type: 'survey', id: '42' }, ['Notifications', { pendingReadNotificationId: '42' }]],
  ['teacher', { type: 'survey', id: '42' }, ['TeacherNotification', undefined]],
])('hands %s the parameters of %j', (role, data, expected) => {
  expect(open(role, data)).toEqual(expected);
});
