import type { RecordId } from '@/core/session/types';

export type NotificationRecord = {
  id: RecordId;
  type?: string;
  /** Whom the record is for; one inbox holds those of all roles of an account. */
  role?: string | null;
  title?: string;
  message?: string;
  title_mm?: string;
  message_mm?: string;
  is_read?: boolean;
  created_at?: string;
  time_ago?: string;
  data?: {
    priority?: string;
    announcement_id?: string;
    event_id?: string;
    exam_id?: RecordId;
    class_id?: RecordId;
    class_name?: string;
    class_data?: Record<string, unknown>;
    leave_target?: string;
    [key: string]: unknown;
  };
};

export type NotificationSummary = {
  total_unread?: number;
  guardian_unread?: number;
  teacher_unread?: number;
  staff_unread?: number;
  admin_unread?: number;
};

export type NotificationListPage = {
  notifications: NotificationRecord[];
  pagination: { current_page: number; per_page: number; total: number; total_pages: number; has_more: boolean };
  summary: NotificationSummary;
};

/** The data of a list reply: some servers send the bare list. */
export type NotificationListData = (Partial<NotificationListPage> & { notifications?: unknown }) | NotificationRecord[];
