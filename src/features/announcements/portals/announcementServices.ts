import { isCancel } from 'axios';
import { apiPath, client } from '@/core/http/client';
import type { ApiResponse, RecordId } from '@/core/session/types';
import { type AnnouncementList, NOTHING_FOUND, replyOf } from '../announcementReplies';
import type { AnnouncementRecord, EventRecord, EventRsvpAnswer, PollRecord, PollResponse } from '../announcementTypes';

/** Marks do no harm when they arrive twice; an answer may be locked by the first copy, so it goes out once. */
const REPEATABLE = { isRepeatable: true };

type EventList = { events?: EventRecord[] };
type MonthQuery = { month: number; year: number };
type Reply<Data = unknown> = Promise<ApiResponse<Data>>;

function createService(role: 'teacher' | 'staff' | 'admin', announcementsAPage: number) {
  const markBody = role === 'teacher' ? undefined : {};
  // For administrators a record that is gone is no failure of the app.
  const missing = role === 'admin' ? { success: false } : undefined;
  return {
    getAnnouncements(): Reply<AnnouncementList> {
      const params = { page: 1, per_page: announcementsAPage };
      return replyOf(client.get(`/${role}/announcements`, { params }), NOTHING_FOUND);
    },
    getAnnouncementDetail: (id: RecordId): Reply<AnnouncementRecord> =>
      replyOf(client.get(apiPath`/${role}/announcements/${id}`), missing),
    markAsRead: (id: RecordId): Reply<{ is_read?: boolean }> =>
      replyOf(client.post(apiPath`/${role}/announcements/${id}/read`, markBody, REPEATABLE)),
    markAllAsRead: (): Reply =>
      replyOf(client.post(`/${role}/announcements/mark-all-read`, { category: 'all' }, REPEATABLE)),
    pinAnnouncement: (id: RecordId): Reply<{ is_pinned?: boolean }> =>
      replyOf(client.post(apiPath`/${role}/announcements/${id}/pin`, markBody, REPEATABLE)),
    unpinAnnouncement: (id: RecordId): Reply<{ is_pinned?: boolean }> =>
      replyOf(client.post(apiPath`/${role}/announcements/${id}/unpin`, markBody, REPEATABLE)),
    getCalendarEvents: (params: MonthQuery | { date: string }): Reply<EventList> =>
      replyOf(client.get(`/${role}/calendar/events`, { params }), NOTHING_FOUND),
    getEventDetail: (id: RecordId): Reply<EventRecord> =>
      replyOf(client.get(apiPath`/${role}/calendar/events/${id}`), missing),
  };
}

const createPoll = (role: 'teacher' | 'staff') => ({
  submitPoll: (id: RecordId, status: PollResponse): Reply<PollRecord> =>
    replyOf(client.post(apiPath`/${role}/announcements/${id}/poll`, { status })),
});

/** The teachers' servers differ in what they know: the first way that works is enough. */
async function markAllAsReadForTeacher(): Reply {
  const category = { category: 'all' };
  const ways = [
    ['post', '/teacher/announcements/mark-all-read', category],
    ['put', '/teacher/announcements/mark-all-read', category],
    ['post', '/teacher/announcements/read-all', category],
    ['put', '/teacher/announcements/read-all', category],
    ['post', '/notifications/mark-all-read', { role: 'teacher', is_read: true }],
  ] as const;
  for (const [method, path, body] of ways) {
    try {
      const { data } = await client[method](path, body);
      if (data?.success === true) return data;
    } catch (error) {
      // Whoever signs in next has not asked for this.
      if (isCancel(error)) throw error;
    }
  }
  return { success: false };
}

export const announcementService = {
  ...createService('teacher', 10),
  ...createPoll('teacher'),
  markAllAsRead: markAllAsReadForTeacher,
};

export const staffAnnouncementService = { ...createService('staff', 20), ...createPoll('staff') };

export const adminAnnouncementService = {
  ...createService('admin', 20),
  updateAttendance: (id: RecordId, attending: EventRsvpAnswer): Reply<{ user_response?: string }> =>
    replyOf(client.post(apiPath`/admin/calendar/events/${id}/attendance`, { attending })),
};
