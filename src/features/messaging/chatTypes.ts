import type { RecordId } from '@/core/session/types';

export type ChatAttachment = {
  /** An address, or a path on the school's server. */
  url?: string | null;
  file_name?: string | null;
  mime_type?: string | null;
  /** "image" for pictures. */
  type?: string | null;
};

export type ChatMessage = {
  id: RecordId;
  sender?: { type?: string | null; name?: string | null; avatar?: string | null } | null;
  content?: {
    original_text?: string | null;
    translated_text?: string | null;
    is_translated?: boolean | null;
  } | null;
  message_type?: string;
  attachments?: ChatAttachment[] | null;
  sent_at?: string;
  is_own_message?: boolean | null;
};

export type NewGroup = { group_id?: RecordId | null };
export type ReadReply = { updated_count?: number };
