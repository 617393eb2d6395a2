import { parseMoment } from '@/dates/moments';
import { schoolNow } from '@/dates/schoolClock';
import type { Translate } from '@/i18n/i18n';

const MINUTES_A_DAY = 24 * 60;

/** How long ago, in the largest unit that is full; from a week on the date. Nothing for a time that cannot be read. */
export function notificationAge(createdAt: string, t: Translate, writeDate: (date: Date) => string) {
  const date = parseMoment(createdAt);
  if (!date) return '';
  const minutes = Math.floor((schoolNow().getTime() - date.getTime()) / 60_000);
  if (minutes < 1) return t('notifications.justNow');
  if (minutes < 60) return t('notifications.minutesAgo', { count: minutes });
  if (minutes < MINUTES_A_DAY) return t('notifications.hoursAgo', { count: Math.floor(minutes / 60) });
  if (minutes < 7 * MINUTES_A_DAY) return t('notifications.daysAgo', { count: Math.floor(minutes / MINUTES_A_DAY) });
  return writeDate(date);
}
