import { getAttachmentPath } from '@/components/attachments/attachmentUrls';
import { listOf } from '@/core/http/replies';
import { ENGLISH_MONTHS } from '@/dates/writtenDates';
import { getLocalizedField } from '@/i18n/localizedFields';
import { dayOfText } from './announcementDates';
import type {
  AnnouncementFiles,
  AnnouncementItem,
  AnnouncementRecord,
  AttachmentRecord,
  CalendarEventItem,
  EventRecord,
  GalleryImage,
  ImageRecord,
  PollState,
} from './announcementTypes';
import { isFlagSet, readPoll } from './pollRules';

export const capitalize = (word: string) => word.charAt(0).toUpperCase() + word.slice(1);

export const textOf = (value: unknown) => (typeof value === 'string' ? value.trim() : '');

const isImage = ({ type, mime_type, url, name }: AttachmentRecord) =>
  type === 'image' ||
  textOf(mime_type).startsWith('image/') ||
  /\.(jpe?g|png|gif|webp|bmp)$/i.test(getAttachmentPath(textOf(url) || textOf(name)));

export function sortFiles(attachments: AnnouncementRecord['attachments']): AnnouncementFiles {
  const files = listOf(attachments);
  const images = files.filter(isImage).map(({ url }) => ({ url: textOf(url), thumbnailUrl: textOf(url) }));
  return { images: images.filter(({ url }) => url), attachments: files.filter((file) => !isImage(file)) };
}

const hasFiles = ({ images, attachments }: AnnouncementFiles) => images.length + attachments.length > 0;

/** The item with all that its own reply tells; whatever that leaves out stays as the list, or `poll`, had it. */
export function withDetail(
  item: AnnouncementItem,
  detail: Partial<AnnouncementRecord>,
  poll: PollState = item,
): AnnouncementItem {
  const asset = textOf(detail.asset) ? [{ name: 'attachment', url: detail.asset }] : [];
  const files = [sortFiles(detail.attachments), item, sortFiles(asset)].find(hasFiles) ?? item;
  return {
    ...item,
    ...readPoll(detail, poll),
    images: files.images,
    attachments: files.attachments,
    content: getLocalizedField(detail, ['full_content', 'content', 'description']) || item.content,
    location: getLocalizedField(detail, ['location']) || item.location,
    createdBy: getLocalizedField(detail, ['created_by']),
  };
}

/** Servers send an address alone, or a record with a smaller picture for the gallery. */
export const imagesIn = (images: ImageRecord[] | null | undefined): GalleryImage[] =>
  (Array.isArray(images) ? images : []).flatMap((image) => {
    const { url, thumbnail_url: thumbnail } = typeof image === 'string' ? { url: image } : (image ?? {});
    return textOf(url) ? { url: textOf(url), thumbnailUrl: textOf(thumbnail) || textOf(url) } : [];
  });

/** "09:30" for "09:30:00". */
export const cutSeconds = (time: string | null | undefined) =>
  textOf(time).replace(/^(\d+:\d+):.*$/, '$1') || undefined;

/** What all roles' calendars read alike; how an event is coloured and its category named differs. */
export function readEvent(record: EventRecord) {
  const fullDate = dayOfText(record.start_date);
  const [, month, day] = /^\d{4}-(\d\d)-(\d\d)$/.exec(fullDate ?? '') ?? [];
  return {
    id: record.id,
    title: getLocalizedField(record, ['title']),
    description: getLocalizedField(record, ['description']),
    fullDate,
    day,
    month: ENGLISH_MONTHS[Number(month) - 1]?.slice(0, 3),
    startTime: cutSeconds(record.start_time),
    endTime: cutSeconds(record.end_time),
    venue: textOf(record.venue) || undefined,
    images: imagesIn(record.images),
  };
}

/** The event with all that its own reply tells; whatever that leaves out stays as the calendar had it. */
export function withEventDetail(event: CalendarEventItem, record: EventRecord): CalendarEventItem {
  const { description, startTime, endTime, venue, images } = readEvent(record);
  return {
    ...event,
    description: description || event.description,
    startTime: startTime ?? event.startTime,
    endTime: endTime ?? event.endTime,
    venue: venue ?? event.venue,
    images: images.length > 0 ? images : event.images,
    hasAttendance: isFlagSet(record.has_attendance),
    userResponse: record.user_response || null,
  };
}
