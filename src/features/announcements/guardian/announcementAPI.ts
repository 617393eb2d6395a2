import { apiPath, client } from '@/core/http/client';
import type { ApiResponse, RecordId } from '@/core/session/types';
import type { Month } from '@/dates/calendar';
import { type AnnouncementList, NOTHING_FOUND, replyOf } from '../announcementReplies';
import type { AnnouncementRecord, EventRecord, PollRecord, PollResponse } from '../announcementTypes';

type EventsByDate = { events_by_date?: Record<string, EventRecord[]> };
type Reply<Data = unknown> = Promise<ApiResponse<Data>>;

/** A poll's answer may be locked by the first copy of it, so it goes out once. */
const REPEATABLE = { isRepeatable: true };

/** What guardians read and answer for one of their children. */
export const announcementAPI = {
  getAllAnnouncements: (childId: RecordId): Reply<AnnouncementList> =>
    replyOf(
      client.get(apiPath`/guardian/students/${childId}/announcements`, { params: { page: 1, per_page: 100 } }),
      NOTHING_FOUND,
    ),
  getAnnouncementDetails: (childId: RecordId, id: RecordId): Reply<AnnouncementRecord> =>
    replyOf(client.get(apiPath`/guardian/students/${childId}/announcements/${id}`)),
  markAsRead: (childId: RecordId, id: RecordId): Reply =>
    replyOf(
      client.post(apiPath`/guardian/students/${childId}/announcements/${id}/read`, { is_read: true }, REPEATABLE),
    ),
  markAllAsRead: (childId: RecordId): Reply =>
    replyOf(
      client.post(apiPath`/guardian/students/${childId}/announcements/mark-all-read`, { category: 'all' }, REPEATABLE),
    ),
  pinAnnouncement: (childId: RecordId, id: RecordId): Reply =>
    replyOf(client.put(apiPath`/guardian/students/${childId}/announcements/${id}/pin`)),
  unpinAnnouncement: (childId: RecordId, id: RecordId): Reply =>
    replyOf(client.put(apiPath`/guardian/students/${childId}/announcements/${id}/unpin`)),
  submitPoll: (childId: RecordId, id: RecordId, status: PollResponse): Reply<PollRecord> =>
    replyOf(client.post(apiPath`/guardian/announcements/${id}/poll`, { status, student_id: childId })),

  getCalendarEvents: (childId: RecordId, { year, month }: Month): Reply<EventsByDate> =>
    replyOf(
      client.get(apiPath`/guardian/students/${childId}/events/calendar`, { params: { year, month } }),
      NOTHING_FOUND,
    ),
  getEventDetail: (id: RecordId): Reply<EventRecord> => replyOf(client.get(apiPath`/guardian/calendar/events/${id}`)),
};
