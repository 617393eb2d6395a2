import { isList } from '@/core/reading/listOf';
import { flagOf, idOf, record, rows, textOf, type ValueOf } from '@/core/reading/readers';
import type { RecordId } from '@/core/session/types';
import { type Answer, answerOf } from './answers';

// What servers send.

/** Texts that may come in Myanmar too. */
const bilingual = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.flatMap((name) => [name, `${name}_mm`]).map((name) => [name, textOf])) as Record<
    Name | `${Name}_mm`,
    typeof textOf
  >;

const POLL_FIELDS = {
  is_poll: flagOf,
  poll_expires_at: textOf,
  /** Whether the answer may still be changed. */
  poll_status: flagOf,
  user_poll_response: answerOf,
  poll_response: answerOf,
};
export const readPollReply = record({ ...POLL_FIELDS, status: answerOf });

const readAttachment = record({
  name: textOf,
  url: textOf,
  /** For people: "240 KB". */
  size: textOf,
  type: textOf,
  mime_type: textOf,
});
export type AttachmentRecord = ValueOf<typeof readAttachment>;

export const readAnnouncement = record({
  ...bilingual('title', 'content', 'description', 'message', 'full_content', 'location', 'created_by'),
  ...POLL_FIELDS,
  id: idOf,
  date: textOf,
  publish_date: textOf,
  created_at: textOf,
  time_ago: textOf,
  category: textOf,
  type: record({ color: textOf }),
  is_read: flagOf,
  is_pinned: flagOf,
  attachments: rows(readAttachment),
  /** The address of a single file. */
  asset: textOf,
});
export type AnnouncementRecord = ValueOf<typeof readAnnouncement>;

export type GalleryImage = { url: string; thumbnailUrl: string };

const readImage = record({ url: textOf, thumbnail_url: textOf });

/** Servers send an address alone, or a record with a smaller picture for the gallery. */
const readImages = (list: unknown): GalleryImage[] =>
  (isList(list) ? Object.values(list) : []).flatMap((image) => {
    const { url, thumbnail_url: thumbnail } = readImage(typeof image === 'string' ? { url: image } : image);
    return url ? [{ url, thumbnailUrl: thumbnail || url }] : [];
  });

export const readEvent = record({
  ...bilingual('title', 'description'),
  id: idOf,
  /** Null says that there is none; where nothing is said, it is an event. */
  category: (sent) => (sent === null ? null : textOf(sent)),
  start_date: textOf,
  start_time: textOf,
  end_time: textOf,
  venue: textOf,
  images: readImages,
  has_attendance: flagOf,
  user_response: answerOf,
});
export type EventRecord = ValueOf<typeof readEvent>;

// What the screens show, whoever looks at them.

export type PollState = {
  isPoll: boolean;
  pollExpiresAt: string;
  /** The answer may still be changed. */
  pollStatus: boolean;
  userPollResponse?: Answer;
};

export type AnnouncementFiles = { images: GalleryImage[]; attachments: AttachmentRecord[] };

export type AnnouncementItem = PollState &
  AnnouncementFiles & {
    id: RecordId;
    title: string;
    /** On the card. */
    description: string;
    /** In the sheet: what the list knows, and then the whole text. */
    content: string;
    date: string;
    timeAgo?: string;
    /** Guardians see announcements by category, the others in the colour of their type. */
    category?: string;
    color: string;
    location: string;
    createdBy?: string;
    isRead: boolean;
    isPinned: boolean;
  };

export type CalendarEventItem = {
  id: RecordId;
  title: string;
  description: string;
  category: string;
  categoryColor: string;
  /** Under its day in the month. */
  dotColor: string;
  /** The day on which it begins, such as "2026-03-05". */
  fullDate: string;
  /** Parts of that day, for the badge: "05" and "Mar". */
  day?: string;
  month?: string;
  startTime: string;
  endTime: string;
  venue: string;
  images: GalleryImage[];
  hasAttendance?: boolean;
  userResponse?: Answer;
};
