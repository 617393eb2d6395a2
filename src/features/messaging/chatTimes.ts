import { dayKey } from '@/dates/calendar';
import { parseMoment } from '@/dates/moments';
import { schoolNow } from '@/dates/schoolClock';
import { formatDateShort, formatTime } from '@/dates/writtenDates';

// In English in every language.

const HOUR_MS = 3_600_000;

/** How long ago the last message of a conversation came; nothing for a time that cannot be read. */
export function messageAge(sentAt: string | null | undefined): string {
  const date = parseMoment(sentAt);
  if (!date) return '';
  const hours = (schoolNow().getTime() - date.getTime()) / HOUR_MS;
  const minutes = Math.floor(hours * 60);
  if (minutes <= 1) return 'Just now';
  if (hours < 1) return `${minutes}m ago`;
  if (hours < 24) return `${Math.floor(hours)}h ago`;
  return hours < 48 ? 'Yesterday' : formatDateShort(dayKey(date));
}

/** When a message was sent: the time of day, with the day once it is older than 24 hours. */
export function messageTime(sentAt: string | null | undefined): string {
  const date = parseMoment(sentAt);
  if (!date) return '';
  const hours = (schoolNow().getTime() - date.getTime()) / HOUR_MS;
  const time = formatTime(`${date.getHours()}:${String(date.getMinutes()).padStart(2, '0')}`);
  if (hours < 24) return time;
  return hours < 48 ? `Yesterday ${time}` : `${formatDateShort(dayKey(date))}, ${time}`;
}
