import type { Translate } from '@/i18n/i18n';
import type { PendingLeaveItem } from './leaveReviewService';

/** A request in two lines. */
export type DashboardLeaveItem = {
  id: string;
  name: string;
  subtitle: string;
  initial: string;
  avatar?: string | null;
};

/** The fields that may say who somebody is; the first that does is shown. */
export type ContextFields = readonly ('context_label' | 'grade' | 'department' | 'user_type')[];

/** What families write in a name is shown without the signs of a markup. */
const plain = (text: unknown) => (typeof text === 'string' ? text.replace(/[<>]/g, '').trim() : '');

function writeDate({ date, is_today: isToday, days_until: daysUntil }: PendingLeaveItem, t: Translate) {
  const text = plain(date);
  const word = text.toLowerCase();
  if (isToday === true) return t('classes.today');
  if (daysUntil === 1 || word === 'tomorrow') return t('classes.tomorrow');
  // "Jan" and "6" stay on one line.
  return word === 'today' ? t('classes.today') : text.replace(/ (?=\S+$)/, '\u00A0');
}

export function toDashboardLeaveItem(
  request: PendingLeaveItem,
  contextFields: ContextFields,
  t: Translate,
): DashboardLeaveItem {
  const name = plain(request.name);
  const context = contextFields.map((field) => plain(request[field])).find(Boolean) ?? '';
  const letters = [...(plain(request.initial) || [...name][0] || '?')];
  return {
    id: String(request.id ?? ''),
    name,
    // No line begins with a bullet.
    subtitle: [context, ...[plain(request.type), writeDate(request, t)].filter(Boolean)].join('\u00A0• '),
    initial: letters.slice(0, 2).join('').toUpperCase(),
    avatar: request.avatar,
  };
}
