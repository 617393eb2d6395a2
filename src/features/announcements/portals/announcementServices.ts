import { apiPath } from '@/core/http/apiPath';
import { ask, noneAt404, post, put } from '@/core/http/ask';
import { inTurn } from '@/core/http/inTurn';
import type { RecordId } from '@/core/session/types';
import { readAnnouncementList, readEventList } from '../announcementReplies';
import { readAnnouncement, readEvent } from '../announcementTypes';
import type { Answer } from '../answers';

/** Marks do no harm when they arrive twice. */
const REPEATABLE = { isRepeatable: true };

/** The words in which a school is told whether somebody comes to an event. */
const ATTENDING = { going: 'yes', maybe: 'maybe', not_going: 'no' } satisfies Record<Answer, string>;

type MonthQuery = { month: number; year: number };

function createService(role: 'teacher' | 'staff' | 'admin', announcementsAPage: number) {
  // For administrators a record that is gone is no failure of the app.
  const isNoneAt404 = role === 'admin';
  const mark = (id: RecordId, name: 'read' | 'pin' | 'unpin') =>
    post(apiPath`/${role}/announcements/${id}/${name}`, {}, REPEATABLE);
  return {
    getAnnouncements: () =>
      ask(`/${role}/announcements`, readAnnouncementList, {
        params: { page: 1, per_page: announcementsAPage },
        ...noneAt404({ records: [] }),
      }),
    getAnnouncementDetail: (id: RecordId) =>
      ask(apiPath`/${role}/announcements/${id}`, readAnnouncement, { isNoneAt404 }),
    markAsRead: (id: RecordId) => mark(id, 'read'),
    markAllAsRead: () => post(`/${role}/announcements/mark-all-read`, { category: 'all' }, REPEATABLE),
    pinAnnouncement: (id: RecordId) => mark(id, 'pin'),
    unpinAnnouncement: (id: RecordId) => mark(id, 'unpin'),
    getCalendarEvents: (params: MonthQuery | { date: string }) =>
      ask(`/${role}/calendar/events`, readEventList, { params, ...noneAt404([]) }),
    getEventDetail: (id: RecordId) => ask(apiPath`/${role}/calendar/events/${id}`, readEvent, { isNoneAt404 }),
    updateAttendance: (id: RecordId, answer: Answer) =>
      post(apiPath`/${role}/calendar/events/${id}/attendance`, { attending: ATTENDING[answer] }),
  };
}

const createPoll = (role: 'teacher' | 'staff') => ({
  submitPoll: (id: RecordId, status: Answer) => post(apiPath`/${role}/announcements/${id}/poll`, { status }),
});

const ALL = { category: 'all' };

export const announcementService = {
  ...createService('teacher', 10),
  ...createPoll('teacher'),
  /** The teachers' servers differ in what they know. */
  markAllAsRead: () =>
    inTurn([
      () => post('/teacher/announcements/mark-all-read', ALL),
      () => put('/teacher/announcements/mark-all-read', ALL),
      () => post('/teacher/announcements/read-all', ALL),
      () => put('/teacher/announcements/read-all', ALL),
      () => post('/notifications/mark-all-read', { role: 'teacher', is_read: true }),
    ]),
};

export const staffAnnouncementService = { ...createService('staff', 20), ...createPoll('staff') };

export const adminAnnouncementService = createService('admin', 20);
