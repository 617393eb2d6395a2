import { isAxiosError } from 'axios';
import { ExplainedError } from '@/core/http/apiErrors';
import type { RecordId } from '@/core/session/types';
import { createNotificationClient } from './createNotificationClient';

const clientFor = (role: string) =>
  createNotificationClient({
    perPage: 20,
    isForRole: (record) => record.role === role,
    summarize: (unread, sent) =>
      sent ?? {
        total_unread: unread,
        guardian_unread: role === 'guardian' ? unread : 0,
        teacher_unread: role === 'teacher' ? unread : 0,
        staff_unread: role === 'staff' ? unread : 0,
      },
    countUnread: (unread, sent) => {
      if (!sent) return unread;
      if (role === 'guardian') return sent.guardian_unread;
      return role === 'teacher' ? sent.teacher_unread : sent.staff_unread;
    },
    markReadTries: [
      ['post', '/read', {}],
      ['put', '/read', {}],
      ['post', '/mark-read', {}],
      ['put', '/mark-read', {}],
      ['patch', '', { is_read: true }],
    ],
    markReadFailure: 'All mark as read endpoints failed',
    // The other ways are for servers that lack or refuse this one; after any other failure they would fail too.
    isWorthAnotherTry: (error) =>
      error instanceof ExplainedError || (isAxiosError(error) && [404, 405].includes(error.response?.status ?? 0)),
    markAllRoles: [role],
  });

/** Lists name a notification with the role behind its id; the server knows it without. */
export const stripRole = (id: RecordId) => String(id).replace(/-(guardian|teacher)$/, '');

/** The inbox for whoever does not know the role beforehand. The roles' own clients are in `notificationClients`. */
export const notificationAPI = {
  getNotifications: (role: string, page?: number, perPage?: number) => clientFor(role).getNotifications(page, perPage),
  getUnreadCount: (role: string) => clientFor(role).getUnreadCount(),
  markAsRead: (id: RecordId) => clientFor('').markAsRead(stripRole(id)),
  markAllAsRead: (role: string) => clientFor(role).markAllAsRead(),
  deleteNotification: (id: RecordId) => clientFor('').deleteNotification(stripRole(id)),
};
