import type { Sent } from '@/core/reading/readers';
import { type NotificationRecord, readNotification } from '@/notifications/notificationTypes';
import { guardianKindOf } from './guardianKinds';
import { PORTALS } from './portals';

type Role = 'guardian' | keyof typeof PORTALS;

const open = (role: Role, record: Sent<NotificationRecord>) => {
  const notification = readNotification({ id: 7, ...record });
  const kind = role === 'guardian' ? guardianKindOf(notification) : PORTALS[role].kindOf(notification.type);
  return kind?.open?.(notification);
};

const classData = { id: 3 };
const tap = { notificationId: 7, refreshTimestamp: expect.any(Number) };
const announce = (params: object) => ['MainTabs', { screen: 'Announce', params: { ...params, ...tap } }];

it.each<[Role, Sent<NotificationRecord>, unknown[] | undefined]>([
  ['guardian', { type: 'homework', title: 'New assignment' }, ['GuardianHomework', tap]],
  ['guardian', { type: 'leave', title: 'Leave approved' }, undefined],
  ['guardian', { type: 'leave', message: 'No leave on the day of the EXAM' }, ['Exams', tap]],
  ['guardian', { type: 'event_created', data: { event_id: '5' } }, announce({ viewMode: 'calendar', eventId: '5' })],
  [
    'teacher',
    { type: 'announcement', data: { announcement_id: '5' } },
    announce({ activeTab: 'announcements', announcementId: '5' }),
  ],
  ['teacher', { type: 'Announcement' }, undefined],
  ['teacher', { type: 'grade_entry', data: { exam_id: 9 } }, ['ExamsTests', { initialTab: 'completed', examId: 9 }]],
  [
    'teacher',
    { type: 'attendance', message: 'Please take it for 5 B', data: { class_id: 16 } },
    ['TakeAttendance', { classId: 16 }],
  ],
  ['teacher', { type: 'attendance' }, ['AttendanceHistory']],
  [
    'teacher',
    { type: 'switch_request', data: { class_data: classData } },
    ['ClassDetail', { classData, initialTab: 'Timetable' }],
  ],
  ['teacher', { type: 'switch_request', data: { class_data: [] } }, ['MyClasses']],
  ['staff', { type: 'leave', data: { leave_target: 'teacher' } }, ['StaffTeacherLeaveRequests']],
  ['staff', { type: 'leave' }, ['StaffStudentLeaveRequests']],
  ['staff', { type: 'attendance', data: { class_id: 3 } }, ['StaffStudentAttendance', { classId: 3, className: '' }]],
  ['admin', { type: 'staff_leave', data: { leave_target: 'teacher' } }, ['AdminTeacherLeaveRequests']],
  ['admin', { type: 'LEAVE' }, ['AdminStudentLeaveRequests']],
  ['admin', { type: 'attendance', message: 'Staff and teachers' }, ['AdminViewAttendance']],
  ['admin', { type: 'final_exam_moved' }, ['AdminExams']],
  ['admin', {}, undefined],
])('opens for a %s what %j speaks of', (role, record, destination) => {
  expect(open(role, record)).toEqual(destination);
});
