import { createNotificationClient, type MarkReadTry } from './createNotificationClient';
import type { NotificationRecord, NotificationSummary } from './notificationTypes';

const FIRST_TRIES: MarkReadTry[] = [
  ['post', '/read', {}],
  ['put', '/read', {}],
];
const GUARDIAN_AND_TEACHER_TRIES: MarkReadTry[] = [
  ...FIRST_TRIES,
  ['patch', '/read', {}],
  ['post', '/mark-read', {}],
  ['patch', '', { is_read: true }],
];
const STAFF_TRIES: MarkReadTry[] = [...FIRST_TRIES, ['patch', '/read', { is_read: true }], ['post', '/mark-read', {}]];

export const guardianNotificationAPI = createNotificationClient({
  perPage: 20,
  isForRole: ({ role }) => role == null || role.toLowerCase() === 'guardian',
  summarize: (unread) => ({ total_unread: unread, guardian_unread: unread, teacher_unread: 0 }),
  countUnread: (unread, sent) => unread ?? sent?.guardian_unread,
  markReadTries: GUARDIAN_AND_TEACHER_TRIES,
  markReadFailure: 'All guardian notification mark as read endpoints failed. Please check API configuration.',
  markAllRoles: ['guardian', 'parent'],
});

export const teacherNotificationAPI = createNotificationClient({
  perPage: 20,
  isForRole: ({ role }) => role == null || role.toLowerCase() === 'teacher',
  summarize: (unread) => ({ total_unread: unread, teacher_unread: unread, guardian_unread: 0 }),
  countUnread: (unread, sent) => unread ?? sent?.teacher_unread,
  markReadTries: GUARDIAN_AND_TEACHER_TRIES,
  markReadFailure: 'All teacher notification mark as read endpoints failed. Please check API configuration.',
  markAllRoles: ['teacher', 'Teacher'],
});

export const staffNotificationAPI = createNotificationClient({
  perPage: 50,
  fewestPages: 1,
  isForRole: ({ role }) => role?.toLowerCase() === 'staff',
  summarize: (unread, sent) => {
    const staffUnread = sent?.staff_unread ?? sent?.total_unread ?? unread;
    return {
      total_unread: staffUnread,
      staff_unread: staffUnread,
      teacher_unread: sent?.teacher_unread ?? 0,
      guardian_unread: sent?.guardian_unread ?? 0,
    };
  },
  countUnread: (unread, sent) => sent?.staff_unread ?? unread,
  markReadTries: STAFF_TRIES,
  markReadFailure: 'Failed to mark staff notification as read',
  markAllRoles: ['staff', 'Staff'],
});

const isForAdmin = ({ role }: NotificationRecord) => ['', 'admin'].includes((role ?? '').trim().toLowerCase());

/** The server may count more than it lists, or less than was read since: the larger number holds. */
const resolveAdminUnreadCount = (unread = 0, sent?: NotificationSummary) =>
  Math.max(unread, sent?.admin_unread ?? sent?.total_unread ?? 0);

export const adminNotificationAPI = createNotificationClient({
  perPage: 50,
  fewestPages: 1,
  isForRole: isForAdmin,
  summarize: (unread, sent) => {
    const adminUnread = resolveAdminUnreadCount(unread, sent);
    return {
      total_unread: adminUnread,
      admin_unread: adminUnread,
      teacher_unread: sent?.teacher_unread ?? 0,
      guardian_unread: sent?.guardian_unread ?? 0,
      staff_unread: sent?.staff_unread ?? 0,
    };
  },
  countUnread: resolveAdminUnreadCount,
  markReadTries: [...STAFF_TRIES, ['patch', '', { is_read: true }]],
  markReadFailure: 'Failed to mark admin notification as read',
  markAllRoles: ['admin', 'Admin'],
});
