import { getAttachmentPath } from '@/components/attachments/attachmentUrls';
import { parseMoment, schoolDay } from '@/dates/moments';
import { ENGLISH_MONTHS } from '@/dates/writtenDates';
import { getLocalizedField } from '@/i18n/localizedFields';
import type {
  AnnouncementFiles,
  AnnouncementItem,
  AnnouncementRecord,
  AttachmentRecord,
  CalendarEventItem,
  EventRecord,
} from './announcementTypes';
import { pollIn } from './pollRules';

export const capitalize = (word: string) => word.charAt(0).toUpperCase() + word.slice(1);

const isImage = ({ type, mime_type, url, name }: AttachmentRecord) =>
  type === 'image' ||
  mime_type.startsWith('image/') ||
  /\.(jpe?g|png|gif|webp|bmp)$/i.test(getAttachmentPath(url || name));

export const sortFiles = (files: AttachmentRecord[]): AnnouncementFiles => ({
  images: files.filter((file) => file.url && isImage(file)).map(({ url }) => ({ url, thumbnailUrl: url })),
  attachments: files.filter((file) => !isImage(file)),
});

const hasFiles = ({ images, attachments }: AnnouncementFiles) => images.length + attachments.length > 0;

/** The item with all that its own record tells; whatever that leaves out stays as the list had it. */
export function withDetail(item: AnnouncementItem, detail: AnnouncementRecord): AnnouncementItem {
  const { asset } = detail;
  const single = asset ? [{ name: 'attachment', url: asset, size: '', type: '', mime_type: '' }] : [];
  const { images, attachments } = [sortFiles(detail.attachments), item, sortFiles(single)].find(hasFiles) ?? item;
  return {
    ...item,
    ...pollIn(detail, item),
    images,
    attachments,
    content: getLocalizedField(detail, ['full_content', 'content', 'description']) || item.content,
    location: getLocalizedField(detail, ['location']) || item.location,
    createdBy: getLocalizedField(detail, ['created_by']),
  };
}

/** Some servers write a whole time stamp. */
export function timeOf(text: string) {
  const moment = parseMoment(text);
  return moment ? moment.toTimeString().slice(0, 5) : text;
}

/** "09:30" for "09:30:00". */
const cutSeconds = (time: string) => timeOf(time).replace(/^(\d+:\d+):.*$/, '$1');

/** What all roles' calendars show alike; how an event is coloured and its category named differs. */
export function describeEvent(record: EventRecord) {
  const fullDate = schoolDay(record.start_date);
  const [, month, day] = /^\d{4}-(\d\d)-(\d\d)$/.exec(fullDate) ?? [];
  return {
    id: record.id,
    title: getLocalizedField(record, ['title']),
    description: getLocalizedField(record, ['description']),
    fullDate,
    day,
    month: ENGLISH_MONTHS[Number(month) - 1]?.slice(0, 3),
    startTime: cutSeconds(record.start_time),
    endTime: cutSeconds(record.end_time),
    venue: record.venue,
    images: record.images,
  };
}

/** The event with all that its own record tells; whatever that leaves out stays as the calendar had it. */
export function withEventDetail(event: CalendarEventItem, record: EventRecord): CalendarEventItem {
  const { description, startTime, endTime, venue, images } = describeEvent(record);
  return {
    ...event,
    description: description || event.description,
    startTime: startTime || event.startTime,
    endTime: endTime || event.endTime,
    venue: venue || event.venue,
    images: images.length > 0 ? images : event.images,
    hasAttendance: record.has_attendance,
    userResponse: record.user_response,
  };
}
