import type { RecordId } from '@/core/session/types';
import { getLocalizedField } from '@/i18n/localizedFields';
import { formatListDate, getTimeAgo } from '../announcementDates';
import { capitalize, readEvent, sortFiles, textOf } from '../announcementRecords';
import type { AnnouncementItem, AnnouncementRecord, CalendarEventItem, EventRecord } from '../announcementTypes';
import { isAmong } from '../deviceMemory';
import { isFlagSet, readPoll } from '../pollRules';

const BLUE = '#0284C7';
const RED = '#DC2626';
const AMBER = '#D97706';

const TEACHER_COLORS = new Map([
  ['Exam', RED],
  ['Academic', RED],
  ['Holiday', '#059669'],
  ['Event', AMBER],
]);
const OFFICE_COLORS = new Map([...TEACHER_COLORS, ['Sports', RED], ['Ceremony', AMBER], ['Cultural', '#7C3AED']]);

function readAnnouncement(record: AnnouncementRecord): AnnouncementItem {
  const { color = '' } = record.type ?? {};
  return {
    id: record.id,
    title: getLocalizedField(record, ['title']),
    content: getLocalizedField(record, ['content', 'description']),
    description: getLocalizedField(record, ['description', 'content']),
    date: formatListDate(record.publish_date),
    timeAgo: record.time_ago || 'Recently',
    color: /^#[\da-f]{6}$/i.test(color) ? color : BLUE,
    location: record.location,
    isRead: isFlagSet(record.is_read),
    isPinned: isFlagSet(record.is_pinned),
    ...sortFiles(record.attachments),
    ...readPoll(record),
  };
}

/** A pin that the device remembers holds whatever the server says. */
export function mapTeacherAnnouncement(record: AnnouncementRecord, pins: RecordId[] = []): AnnouncementItem {
  const item = readAnnouncement(record);
  const timeAgo = record.time_ago || (record.created_at ? getTimeAgo(record.created_at) : item.timeAgo);
  return { ...item, timeAgo, isPinned: item.isPinned || isAmong(pins, record.id) };
}

/** The device's pins count only where the server says nothing. */
export function mapApiAnnouncement(record: AnnouncementRecord, pins: RecordId[] = []): AnnouncementItem {
  const item = readAnnouncement(record);
  return { ...item, isPinned: record.is_pinned == null ? isAmong(pins, record.id) : item.isPinned };
}

function mapEvent(record: EventRecord, colors: Map<string, string>): CalendarEventItem {
  const name = typeof record.category === 'object' ? record.category?.name : record.category || 'Event';
  const category = capitalize(textOf(name));
  const color = colors.get(category) ?? BLUE;
  return { ...readEvent(record), category, categoryColor: color, dotColor: color };
}

export const mapCalendarEventFromApi = (record: EventRecord): CalendarEventItem => ({
  ...mapEvent(record, TEACHER_COLORS),
  startTime: record.start_time ?? undefined,
  endTime: record.end_time ?? undefined,
});

export function mapApiCalendarEvent(record: EventRecord): CalendarEventItem {
  const event = mapEvent(record, OFFICE_COLORS);
  return { ...event, day: event.day?.replace(/^0/, '') };
}
