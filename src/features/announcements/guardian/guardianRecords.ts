import type { RecordId } from '@/core/session/types';
import { getLocalizedField } from '@/i18n/localizedFields';
import { describeEvent, sortFiles } from '../announcementRecords';
import type { AnnouncementItem, AnnouncementRecord, CalendarEventItem, EventRecord } from '../announcementTypes';
import { getCategoryConfig, getCategoryDotColor } from '../categories';
import { isAmong } from '../deviceMemory';
import { pollIn } from '../pollRules';

export function transformAnnouncementToUI(record: AnnouncementRecord, pins: RecordId[] = []): AnnouncementItem {
  const category = (record.category || 'general').toLowerCase();
  const text = getLocalizedField(record, ['content', 'description', 'message']);
  return {
    id: record.id,
    title: getLocalizedField(record, ['title']),
    content: text,
    description: text,
    date: record.date,
    category,
    color: getCategoryConfig(category).color,
    location: record.location,
    isRead: !!record.is_read,
    isPinned: record.is_pinned || isAmong(pins, record.id),
    ...sortFiles(record.attachments),
    ...pollIn(record),
  };
}

export function transformCalendarEventToUI(record: EventRecord): CalendarEventItem {
  const category = (record.category || 'event').toLowerCase();
  const { label, color } = getCategoryConfig(category);
  return { ...describeEvent(record), category: label, categoryColor: color, dotColor: getCategoryDotColor(category) };
}
