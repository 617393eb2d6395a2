import type { AppRole } from '@/core/session/types';

/** The data of a push message: every value is a text that is not empty. */
export type NotificationPayload = Record<string, string>;

type RouteName = keyof ReactNavigation.RootParamList;

export type NavigationTarget =
  { kind: 'tab'; tab: string; params: object } | { kind: 'stack'; screen: string; params?: object };

/** What the "Announce" tab is opened with. Guardians have a `viewMode` where the other roles have an `activeTab`. */
export type AnnouncementRouteParams = {
  viewMode?: 'list' | 'calendar';
  activeTab?: 'announcements' | 'calendar';
  announcementId?: string;
  eventId?: string;
  notificationId?: string;
  /** New with every tap: a tab that is open begins anew. */
  refreshTimestamp?: number;
};

const pickText = (...values: unknown[]) =>
  values.find((value): value is string => typeof value === 'string' && !!value);

/** The announcement or the event that a notification is about. */
export const getNotificationContentIds = (data?: Record<string, unknown> | null) => ({
  announcementId: pickText(data?.announcement_id, data?.announcementId),
  eventId: pickText(data?.event_id, data?.eventId),
});

export const getNotificationId = (data: NotificationPayload): string | undefined =>
  data.notification_id ?? data.notificationId ?? data.id;

type Opening = RouteName | ((data: NotificationPayload, role: AppRole) => NavigationTarget);

const openAnnouncements =
  (view: 'list' | 'calendar'): Opening =>
  (data, role) => {
    const { announcementId, eventId } = getNotificationContentIds(data);
    const params: AnnouncementRouteParams = {
      ...(role === 'guardian' ? { viewMode: view } : { activeTab: view === 'list' ? 'announcements' : 'calendar' }),
      ...(view === 'list' ? { announcementId } : { eventId }),
      ...((role === 'guardian' || role === 'teacher') && { notificationId: getNotificationId(data) }),
      refreshTimestamp: Date.now(),
    };
    return { kind: 'tab', tab: 'Announce', params };
  };

const openExams =
  (initialTab: 'upcoming' | 'completed'): Opening =>
  (data) => ({
    kind: 'stack',
    screen: 'ExamsTests',
    params: { initialTab, examId: data.exam_id ?? data.examId, classId: data.class_id ?? data.classId },
  });

const openStaffAttendance: Opening = (data) => {
  const classId = data.class_id ?? data.classId;
  if (data.target === 'teacher') return { kind: 'stack', screen: 'StaffTeacherAttendance' };
  if (!classId) return { kind: 'stack', screen: 'StaffStudentAttendanceClassList' };
  const className = data.class_name ?? data.className ?? '';
  return { kind: 'stack', screen: 'StaffStudentAttendance', params: { classId, className } };
};

const forEveryRole = (opening: Opening) => ({ guardian: opening, teacher: opening, staff: opening, admin: opening });

const ANNOUNCEMENT = forEveryRole(openAnnouncements('list'));
const EXAM = { guardian: 'Exams', teacher: openExams('upcoming'), admin: 'AdminExams' } as const;
const EXAM_DUTY = { guardian: 'Exams', teacher: openExams('upcoming') } as const;

/** What each type of message opens for each role. Where a role is missing, its notification centre opens. */
const OPENINGS: Record<string, Partial<Record<AppRole, Opening>>> = {
  announcement: ANNOUNCEMENT,
  announcement_published: ANNOUNCEMENT,
  event_created: forEveryRole(openAnnouncements('calendar')),
  exam: EXAM,
  exam_created: EXAM,
  exam_updated: EXAM,
  exam_assignment: EXAM_DUTY,
  examiner_assignment: EXAM_DUTY,
  exam_scheduled: { guardian: 'Exams' },
  grade_entry: { teacher: openExams('completed') },
  homework: { guardian: 'GuardianHomework', teacher: 'TeacherHomework', admin: 'AdminHomework' },
  attendance: { guardian: 'Attendance', teacher: 'AttendanceHistory', staff: openStaffAttendance },
  leave: {
    guardian: 'LeaveRequest',
    teacher: 'StudentLeaveRequests',
    staff: 'StaffTeacherLeaveRequests',
    admin: 'AdminStudentLeaveRequests',
  },
  student_leave: { admin: 'AdminStudentLeaveRequests' },
  teacher_leave: { staff: 'StaffTeacherLeaveRequests', admin: 'AdminTeacherLeaveRequests' },
  staff_leave: { admin: 'AdminStaffLeaveRequests' },
  daily_report: {
    guardian: 'GuardianReportCard',
    teacher: 'DailyReport',
    staff: 'StaffDailyReport',
    admin: 'AdminDailyReport',
  },
  academic: { guardian: 'GuardianReportCard' },
  fees: { guardian: 'SchoolFees' },
};

/** The notification centre of each role. */
export const NOTIFICATION_CENTRES = {
  guardian: 'Notifications',
  teacher: 'TeacherNotification',
  staff: 'StaffNotification',
  admin: 'AdminNotification',
} as const satisfies Record<AppRole, RouteName>;

/** The names that a message's `screen` means as tabs, though not every role has each of them. */
const TAB_NAMES = ['Announce', 'Academic', 'Dashboard', 'Utilities', 'Message', 'Profile', 'Home'];

/** The role's list, in which a notification can be read at least. */
export const openCentre = (role: AppRole, pendingReadNotificationId?: string): NavigationTarget => ({
  kind: 'stack',
  screen: NOTIFICATION_CENTRES[role],
  params: pendingReadNotificationId ? { pendingReadNotificationId } : undefined,
});

/**
 * Decides what a notification on the phone's screen opens. The centres decide by rules of their own: they have the whole
 * record, a push message only its data.
 */
export function resolveNavigationTarget(role: AppRole, data: NotificationPayload): NavigationTarget {
  const notificationId = getNotificationId(data);
  if (!data.type) {
    if (!data.screen) return openCentre(role, notificationId);
    const params = { ...data, refreshTimestamp: Date.now() };
    return TAB_NAMES.includes(data.screen)
      ? { kind: 'tab', tab: data.screen, params }
      : { kind: 'stack', screen: data.screen, params };
  }
  const opening = OPENINGS[data.type.toLowerCase()]?.[role];
  if (!opening) return openCentre(role, role === 'guardian' ? notificationId : undefined);
  return typeof opening === 'string' ? { kind: 'stack', screen: opening } : opening(data, role);
}
