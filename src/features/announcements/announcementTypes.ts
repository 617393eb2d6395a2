import type { RecordId } from '@/core/session/types';

// What servers send. Most texts may come in Myanmar too, under their name with "_mm" behind it.

export type PollRecord = {
  is_poll?: unknown;
  poll_expires_at?: string | null;
  /** Whether the answer may still be changed. */
  poll_status?: unknown;
  user_poll_response?: unknown;
  poll_response?: unknown;
};

export type AttachmentRecord = {
  id?: RecordId;
  name?: string | null;
  url?: string | null;
  /** For people: "240 KB". */
  size?: string | null;
  type?: string | null;
  mime_type?: string | null;
};

export type AnnouncementRecord = PollRecord & {
  id: RecordId;
  title?: string;
  content?: string;
  description?: string;
  message?: string;
  full_content?: string;
  location?: string;
  created_by?: string;
  date?: string;
  publish_date?: string;
  created_at?: string;
  time_ago?: string;
  category?: string;
  type?: { color?: string } | null;
  is_read?: unknown;
  is_pinned?: unknown;
  attachments?: AttachmentRecord[] | null;
  /** The address of a single file. */
  asset?: string | null;
};

export type ImageRecord = string | { url?: string; thumbnail_url?: string } | null;

export type EventRecord = {
  id: RecordId;
  title?: string;
  description?: string;
  category?: string | { name?: string } | null;
  start_date?: string;
  start_time?: string | null;
  end_time?: string | null;
  venue?: string | null;
  images?: ImageRecord[] | null;
  has_attendance?: boolean | null;
  user_response?: string | null;
};

// What the screens show, whoever looks at them.

export type PollResponse = 'going' | 'maybe' | 'not_going';
export type EventRsvpAnswer = 'yes' | 'maybe' | 'no';

export type PollState = {
  isPoll: boolean;
  pollExpiresAt: string | null;
  /** The answer may still be changed. */
  pollStatus: boolean;
  userPollResponse: PollResponse | null;
};

export type GalleryImage = { url: string; thumbnailUrl: string };

export type AnnouncementFiles = { images: GalleryImage[]; attachments: AttachmentRecord[] };

export type AnnouncementItem = PollState &
  AnnouncementFiles & {
    id: RecordId;
    title: string;
    /** On the card. */
    description: string;
    /** In the sheet: what the list knows, and then the whole text. */
    content: string;
    date?: string;
    timeAgo?: string;
    /** Guardians see announcements by category, the others in the colour of their type. */
    category?: string;
    color: string;
    location?: string;
    createdBy?: string;
    isRead: boolean;
    isPinned: boolean;
  };

export type CalendarEventItem = {
  id: RecordId;
  title: string;
  description: string;
  category?: string;
  categoryColor: string;
  /** Under its day in the month. */
  dotColor: string;
  /** The day on which it begins, such as "2026-03-05". */
  fullDate?: string;
  /** Of that day, for the badge: "05" and "Mar". */
  day?: string;
  month?: string;
  startTime?: string;
  endTime?: string;
  venue?: string;
  images: GalleryImage[];
  hasAttendance?: boolean;
  userResponse?: string | null;
};
