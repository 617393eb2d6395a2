import type { RecordId } from '@/core/session/types';
import { getLocalizedField } from '@/i18n/localizedFields';
import { formatListDate, getTimeAgo } from '../announcementDates';
import { capitalize, describeEvent, sortFiles, timeOf } from '../announcementRecords';
import type { AnnouncementItem, AnnouncementRecord, CalendarEventItem, EventRecord } from '../announcementTypes';
import { isAmong } from '../deviceMemory';
import { pollIn } from '../pollRules';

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

function describeAnnouncement(record: AnnouncementRecord): AnnouncementItem {
  const { color } = record.type;
  return {
    id: record.id,
    title: getLocalizedField(record, ['title']),
    content: getLocalizedField(record, ['content', 'description']),
    description: getLocalizedField(record, ['description', 'content']),
    date: formatListDate(record.publish_date),
    timeAgo: record.time_ago || 'Recently',
    color: /^#[\da-f]{6}$/i.test(color) ? color : BLUE,
    location: record.location,
    isRead: !!record.is_read,
    isPinned: !!record.is_pinned,
    ...sortFiles(record.attachments),
    ...pollIn(record),
  };
}

/** A pin that the device remembers holds whatever the server says. */
export function mapTeacherAnnouncement(record: AnnouncementRecord, pins: RecordId[] = []): AnnouncementItem {
  const item = describeAnnouncement(record);
  const timeAgo = record.time_ago || getTimeAgo(record.created_at);
  return { ...item, timeAgo, isPinned: item.isPinned || isAmong(pins, record.id) };
}

/** The device's pins count only where the server says nothing. */
export const mapApiAnnouncement = (record: AnnouncementRecord, pins: RecordId[] = []): AnnouncementItem => ({
  ...describeAnnouncement(record),
  isPinned: record.is_pinned ?? isAmong(pins, record.id),
});

function mapEvent(record: EventRecord, colors: Map<string, string>): CalendarEventItem {
  const category = capitalize(record.category === null ? '' : record.category || 'event');
  const color = colors.get(category) ?? BLUE;
  return { ...describeEvent(record), category, categoryColor: color, dotColor: color };
}

export const mapCalendarEventFromApi = (record: EventRecord): CalendarEventItem => ({
  ...mapEvent(record, TEACHER_COLORS),
  startTime: timeOf(record.start_time),
  endTime: timeOf(record.end_time),
});

export function mapApiCalendarEvent(record: EventRecord): CalendarEventItem {
  const event = mapEvent(record, OFFICE_COLORS);
  return { ...event, day: event.day?.replace(/^0/, '') };
}
