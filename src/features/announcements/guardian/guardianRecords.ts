import type { RecordId } from '@/core/session/types';
import { getLocalizedField } from '@/i18n/localizedFields';
import { readEvent, sortFiles, textOf } from '../announcementRecords';
import type { AnnouncementItem, AnnouncementRecord, CalendarEventItem, EventRecord } from '../announcementTypes';
import { getCategoryConfig, getCategoryDotColor } from '../categories';
import { isAmong } from '../deviceMemory';
import { isFlagSet, readPoll } from '../pollRules';

const categoryIn = (category: EventRecord['category'], otherwise: string) =>
  (textOf(typeof category === 'object' ? category?.name : category) || otherwise).toLowerCase();

export function transformAnnouncementToUI(record: AnnouncementRecord, pins: RecordId[] = []): AnnouncementItem {
  const category = categoryIn(record.category, 'general');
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
    isRead: isFlagSet(record.is_read),
    isPinned: isFlagSet(record.is_pinned) || isAmong(pins, record.id),
    ...sortFiles(record.attachments),
    ...readPoll(record),
  };
}

export function transformCalendarEventToUI(record: EventRecord): CalendarEventItem {
  const category = categoryIn(record.category, 'event');
  const { label, color } = getCategoryConfig(category);
  return { ...readEvent(record), category: label, categoryColor: color, dotColor: getCategoryDotColor(category) };
}
