import { apiPath } from '@/core/http/apiPath';
import { ask, noneAt404, post, put } from '@/core/http/ask';
import { field, rows } from '@/core/reading/readers';
import type { RecordId } from '@/core/session/types';
import type { Month } from '@/dates/calendar';
import { readAnnouncementList } from '../announcementReplies';
import { readAnnouncement, readEvent } from '../announcementTypes';
import type { Answer } from '../answers';

/** Marks do no harm when they arrive twice. */
const REPEATABLE = { isRepeatable: true };

const readMonth = field('events_by_date', (days) => {
  if (!days) throw new Error('The answer holds no days');
  return Object.entries(days).flatMap(([date, events]) =>
    rows(readEvent)(events).map((event) => ({ ...event, start_date: date })),
  );
});

/** For lists that no page shows yet. */
const asSent = (sent: unknown) => sent;

const pathOf = (childId: RecordId) => apiPath`/guardian/students/${childId}/announcements`;

/** What guardians read and answer for one of their children. */
export const announcementAPI = {
  getAllAnnouncements: (childId: RecordId) =>
    ask(pathOf(childId), readAnnouncementList, { params: { page: 1, per_page: 100 }, ...noneAt404({ records: [] }) }),
  getAnnouncementDetails: (childId: RecordId, id: RecordId) => ask(pathOf(childId) + apiPath`/${id}`, readAnnouncement),
  getRecentAnnouncements: (childId: RecordId, limit = 3) =>
    ask(`${pathOf(childId)}/recent`, asSent, { params: { limit } }),
  getCalendarAnnouncements: (childId: RecordId, { year, month }: Month) =>
    ask(`${pathOf(childId)}/calendar`, asSent, { params: { year, month } }),
  markAsRead: (childId: RecordId, id: RecordId) =>
    post(pathOf(childId) + apiPath`/${id}/read`, { is_read: true }, REPEATABLE),
  markAsUnread: (childId: RecordId, id: RecordId) => put(pathOf(childId) + apiPath`/${id}/unread`, {}),
  markAllAsRead: (childId: RecordId) => post(`${pathOf(childId)}/mark-all-read`, { category: 'all' }, REPEATABLE),
  pinAnnouncement: (childId: RecordId, id: RecordId) => put(pathOf(childId) + apiPath`/${id}/pin`, {}),
  unpinAnnouncement: (childId: RecordId, id: RecordId) => put(pathOf(childId) + apiPath`/${id}/unpin`, {}),
  submitPoll: (childId: RecordId, id: RecordId, status: Answer) =>
    post(apiPath`/guardian/announcements/${id}/poll`, { status, student_id: childId }),

  getCalendarEvents: (childId: RecordId, { year, month }: Month) =>
    ask(apiPath`/guardian/students/${childId}/events/calendar`, readMonth, {
      params: { year, month },
      ...noneAt404([]),
    }),
  getEventDetail: (id: RecordId) => ask(apiPath`/guardian/calendar/events/${id}`, readEvent),
};
