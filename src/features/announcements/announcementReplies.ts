import { isList } from '@/core/reading/listOf';
import { field, numberOf, record, requiredRows } from '@/core/reading/readers';
import { type AnnouncementRecord, readAnnouncement, readEvent } from './announcementTypes';

const readAnswer = record({
  announcements: (list) => list,
  data: (list) => list,
  summary: record({ unread_count: numberOf }),
});

export type AnnouncementList = { records: AnnouncementRecord[]; unreadCount?: number };

/** A list of announcements comes alone, or under one of two names. */
export function readAnnouncementList(sent: unknown): AnnouncementList {
  const { announcements, data, summary } = readAnswer(sent);
  const list = isList(sent) ? sent : (announcements ?? data);
  return { records: requiredRows(readAnnouncement)(list), unreadCount: summary.unread_count };
}

export const readEventList = field('events', requiredRows(readEvent));
