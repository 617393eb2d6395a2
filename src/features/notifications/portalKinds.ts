import type { NotificationRecord } from '@/notifications/notificationTypes';
import { type Destination, type NotificationKind, openAnnounceTab } from './notificationKinds';

export type PortalLook =
  'switch_request' | 'announcement' | 'exam' | 'leave' | 'attendance' | 'daily_report' | 'system';
export type PortalKind = NotificationKind<PortalLook>;

const opening = (look: PortalLook, ...destination: Destination): PortalKind => ({ look, open: () => destination });

const ANNOUNCEMENT: PortalKind = {
  look: 'announcement',
  open: openAnnounceTab({ activeTab: 'announcements' }, 'announcementId'),
};
const ANNOUNCEMENTS = {
  announcement: ANNOUNCEMENT,
  announcement_published: ANNOUNCEMENT,
  event_created: { look: 'announcement', open: openAnnounceTab({ activeTab: 'calendar' }, 'eventId') },
} satisfies Record<string, PortalKind>;

/** Servers name the subject of an attendance notification only in its English text. */
const mentions = ({ message }: NotificationRecord, words: RegExp) => words.test(message);

const openExams =
  (initialTab: 'upcoming' | 'completed') =>
  ({ data }: NotificationRecord): Destination => [
    'ExamsTests',
    { initialTab, examId: data.exam_id, classId: data.class_id },
  ];
const EXAM_FOR_TEACHER: PortalKind = { look: 'exam', open: openExams('upcoming') };

export const TEACHER_KINDS: Record<string, PortalKind> = {
  ...ANNOUNCEMENTS,
  switch_request: {
    look: 'switch_request',
    open: ({ data }) =>
      data.class_data ? ['ClassDetail', { classData: data.class_data, initialTab: 'Timetable' }] : ['MyClasses'],
  },
  exam: EXAM_FOR_TEACHER,
  exam_assignment: EXAM_FOR_TEACHER,
  examiner_assignment: EXAM_FOR_TEACHER,
  exam_created: EXAM_FOR_TEACHER,
  exam_updated: EXAM_FOR_TEACHER,
  grade_entry: { look: 'exam', open: openExams('completed') },
  leave: opening('leave', 'StudentLeaveRequests'),
  attendance: {
    look: 'attendance',
    open: (record) =>
      mentions(record, /take|mark/i) ? ['TakeAttendance', { classId: record.data.class_id }] : ['AttendanceHistory'],
  },
  homework: opening('system', 'TeacherHomework'),
  daily_report: opening('system', 'DailyReport'),
};

const isAboutLeaveOf = (whom: 'teacher' | 'staff', { type, data }: NotificationRecord) =>
  type.toLowerCase() === `${whom}_leave` || data.leave_target === whom;

const LEAVE_FOR_STAFF: PortalKind = {
  look: 'leave',
  open: (record) => [isAboutLeaveOf('teacher', record) ? 'StaffTeacherLeaveRequests' : 'StaffStudentLeaveRequests'],
};

export const STAFF_KINDS: Record<string, PortalKind> = {
  ...ANNOUNCEMENTS,
  leave: LEAVE_FOR_STAFF,
  teacher_leave: LEAVE_FOR_STAFF,
  attendance: {
    look: 'attendance',
    open: (record) => {
      if (mentions(record, /teacher/i)) return ['StaffTeacherAttendance'];
      const { class_id: classId, class_name: className } = record.data;
      return classId ? ['StaffStudentAttendance', { classId, className }] : ['StaffStudentAttendanceClassList'];
    },
  },
  daily_report: opening('system', 'StaffDailyReport'),
};

const LEAVE_FOR_ADMIN: PortalKind = {
  look: 'leave',
  open: (record) => {
    if (isAboutLeaveOf('teacher', record)) return ['AdminTeacherLeaveRequests'];
    return [isAboutLeaveOf('staff', record) ? 'AdminStaffLeaveRequests' : 'AdminStudentLeaveRequests'];
  },
};

const openClass = ({ data }: NotificationRecord, withoutClass: Destination[0]): Destination =>
  data.class_data ? ['AdminClassDetail', { classData: data.class_data }] : [withoutClass];

/** Every other type that speaks of an exam is one of these for administrators. */
export const EXAM_FOR_ADMIN = opening('exam', 'AdminExams');

export const ADMIN_KINDS: Record<string, PortalKind> = {
  ...ANNOUNCEMENTS,
  leave: LEAVE_FOR_ADMIN,
  student_leave: LEAVE_FOR_ADMIN,
  teacher_leave: LEAVE_FOR_ADMIN,
  staff_leave: LEAVE_FOR_ADMIN,
  attendance: {
    look: 'attendance',
    open: (record) => {
      if (mentions(record, /staff/i)) return ['AdminViewAttendance'];
      if (mentions(record, /teacher/i)) return ['AdminTeacherAttendance'];
      return openClass(record, 'AdminStudentAttendanceClassList');
    },
  },
  daily_report: opening('daily_report', 'AdminDailyReport'),
  homework: opening('system', 'AdminHomework'),
  switch_request: { look: 'switch_request', open: (record) => openClass(record, 'AdminClasses') },
};
