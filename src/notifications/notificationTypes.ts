import { isList } from '@/core/reading/listOf';
import {
  field,
  flagOf,
  idOf,
  numberOf,
  optional,
  type Reader,
  record,
  rows,
  textOf,
  type ValueOf,
} from '@/core/reading/readers';

const idIn = (sent: unknown) => idOf(sent) || undefined;

/** The class that a notification is about is handed on as it came. Without its id there is nothing to open. */
const classIn: Reader<object | undefined> = (sent) => (field('id', idOf)(sent) ? (sent as object) : undefined);

export const readNotification = record({
  id: idOf,
  type: textOf,
  /** Whom the record is for; one inbox holds those of all roles of an account. */
  role: (sent) => (sent == null ? undefined : textOf(sent)),
  title: textOf,
  message: textOf,
  title_mm: textOf,
  message_mm: textOf,
  is_read: flagOf,
  created_at: textOf,
  time_ago: textOf,
  data: record({
    priority: textOf,
    announcement_id: textOf,
    announcementId: textOf,
    event_id: textOf,
    eventId: textOf,
    exam_id: idIn,
    class_id: idIn,
    class_name: textOf,
    class_data: classIn,
    leave_target: textOf,
  }),
});
export type NotificationRecord = ValueOf<typeof readNotification>;

const readSummary = record({
  total_unread: numberOf,
  guardian_unread: numberOf,
  teacher_unread: numberOf,
  staff_unread: numberOf,
  admin_unread: numberOf,
});
export type NotificationSummary = Partial<ValueOf<typeof readSummary>>;

const readPagination = record({
  current_page: numberOf,
  per_page: numberOf,
  total: numberOf,
  total_pages: numberOf,
  has_more: flagOf,
});

const readAnswer = record({
  notifications: (list) => list,
  pagination: optional(readPagination),
  summary: optional(readSummary),
});

/** Without its list an answer still may say how much is unread. */
export function readInbox(sent: unknown) {
  const { notifications, ...rest } = readAnswer(sent);
  // Some servers send the bare list.
  const list = isList(sent) ? sent : notifications;
  return { ...rest, records: isList(list) ? rows(readNotification)(list) : undefined };
}

export type NotificationListPage = {
  notifications: NotificationRecord[];
  pagination: ValueOf<typeof readPagination>;
  summary: NotificationSummary;
};
