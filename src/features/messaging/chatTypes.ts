import { field, flagOf, idOf, numberOf, type Reader, record, rows, textOf, type ValueOf } from '@/core/reading/readers';

export const countOf: Reader<number> = (sent) => Math.max(0, numberOf(sent) ?? 0);

const readAttachment = record({
  /** An address, or a path on the school's server. */
  url: textOf,
  file_name: textOf,
  mime_type: textOf,
  /** "image" for pictures. */
  type: textOf,
});
export type ChatAttachment = ValueOf<typeof readAttachment>;

export const readMessage = record({
  id: idOf,
  sender: record({ type: textOf, name: textOf, avatar: textOf }),
  content: record({ original_text: textOf, translated_text: textOf, is_translated: flagOf }),
  message_type: textOf,
  attachments: rows(readAttachment),
  sent_at: textOf,
  is_own_message: flagOf,
});
export type ChatMessage = ValueOf<typeof readMessage>;

/** How many messages the server has marked read. */
export const readUpdatedCount = field('updated_count', countOf);

/** The conversation that has been begun. */
export const readNewGroup = field('group_id', idOf);

export const sumOfUnread = (rows: { unread_count: number }[]) => rows.reduce((sum, row) => sum + row.unread_count, 0);
