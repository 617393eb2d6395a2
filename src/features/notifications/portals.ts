import type { AppRole } from '@/core/session/types';
import {
  adminNotificationAPI,
  staffNotificationAPI,
  teacherNotificationAPI,
} from '@/notifications/notificationClients';
import { TeacherColors } from '@/theme';
import { ADMIN_KINDS, EXAM_FOR_ADMIN, type PortalKind, STAFF_KINDS, TEACHER_KINDS } from './portalKinds';

export type NotificationPortal = {
  role: Exclude<AppRole, 'guardian'>;
  api: Pick<typeof adminNotificationAPI, 'getNotifications' | 'getUnreadCount' | 'markAsRead' | 'markAllAsRead'>;
  kindOf: (type: string) => PortalKind | undefined;
  /** A page doesn't say how much is unread beyond it. */
  countsApart?: boolean;
  /** The theme's own colour when there is none. */
  barColor?: string;
  spinnerColor?: string;
  hasMyanmarTexts?: boolean;
  /** The server may write the age itself. */
  hasServerAges?: boolean;
  /** Teachers agree to a swap of lessons, or refuse it. */
  answersRequests?: boolean;
};

/** In what the notification centres of teachers, office staff and administrators differ. */
export const PORTALS = {
  teacher: {
    role: 'teacher',
    api: teacherNotificationAPI,
    kindOf: (type) => TEACHER_KINDS[type],
    countsApart: true,
    barColor: TeacherColors.headerBackground,
    spinnerColor: '#50C8FB',
    answersRequests: true,
  },
  staff: {
    role: 'staff',
    api: staffNotificationAPI,
    kindOf: (type) => STAFF_KINDS[type.toLowerCase()],
    barColor: TeacherColors.headerBackground,
    spinnerColor: '#50C8FB',
    hasMyanmarTexts: true,
    hasServerAges: true,
  },
  admin: {
    role: 'admin',
    api: adminNotificationAPI,
    kindOf: (type) => ADMIN_KINDS[type.toLowerCase()] ?? (/exam/i.test(type) ? EXAM_FOR_ADMIN : undefined),
    hasServerAges: true,
  },
} satisfies Record<string, NotificationPortal>;
