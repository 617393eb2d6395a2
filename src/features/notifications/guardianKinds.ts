import type { NotificationRecord } from '@/notifications/notificationTypes';
import { type Destination, type NotificationKind, openAnnounceTab } from './notificationKinds';

export type GuardianLook = 'announcement' | 'academic' | 'homework' | 'exam' | 'attendance' | 'fees';
type GuardianKind = NotificationKind<GuardianLook>;

const opening = (look: GuardianLook, route: Destination[0]): GuardianKind => ({
  look,
  open: ({ id }) => [route, { notificationId: id, refreshTimestamp: Date.now() }],
});

const REPORT = opening('academic', 'GuardianReportCard');
const EXAM = opening('exam', 'Exams');

const ANNOUNCEMENT: GuardianKind = {
  look: 'announcement',
  open: openAnnounceTab({ viewMode: 'list' }, 'announcementId'),
};

const KINDS: Record<string, GuardianKind> = {
  announcement: ANNOUNCEMENT,
  announcement_published: ANNOUNCEMENT,
  event_created: { look: 'announcement', open: openAnnounceTab({ viewMode: 'calendar' }, 'eventId') },
  daily_report: REPORT,
  academic: REPORT,
  homework: opening('homework', 'GuardianHomework'),
  attendance: opening('attendance', 'Attendance'),
  fees: opening('fees', 'SchoolFees'),
};

export function guardianKindOf({ type, title, message }: NotificationRecord): GuardianKind {
  const isAboutExam = /exam/i.test(type) || /exam|assignment/i.test(`${title} ${message}`);
  return KINDS[type] ?? (isAboutExam ? EXAM : { look: 'announcement' });
}
