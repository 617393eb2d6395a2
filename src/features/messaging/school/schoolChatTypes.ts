import type { RecordId } from '@/core/session/types';
import type { ChatMessage } from '../chatTypes';

export type SchoolRole = 'teacher' | 'staff' | 'admin';

export type ChatClass = {
  class_id: RecordId;
  name: string;
  student_count?: number;
  is_class_teacher?: boolean;
  unread_count?: number;
};
export type ChatClassList = { classes?: ChatClass[]; poll_interval_seconds?: number };

export type ChatStudent = {
  student_id: RecordId;
  name: string;
  roll_no?: RecordId;
  avatar?: string | null;
  /** Null while the student has no conversation. */
  group_id?: RecordId | null;
  unread_count?: number | null;
  last_message?: { content?: string; sent_at?: string } | null;
  guardian?: { name?: string; relationship?: string } | null;
};
export type ClassChatRoster = {
  class_name?: string;
  chats?: { payload?: ChatStudent }[];
  /** In place of `chats`, to some administrators. */
  students?: ChatStudent[];
  poll_interval_seconds?: number;
};

/** A group's conversation names the group, a student's the student and the guardian. */
export type ChatDetail = {
  group_name?: string;
  student_name?: string;
  guardian_name?: string;
  messages?: ChatMessage[];
  unread_count?: number;
  has_new_messages?: boolean;
  poll_interval_seconds?: number;
};
