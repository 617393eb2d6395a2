import { parseMoment } from './moments';

/** A day, with its time if the text has one, as the device writes them. */
export function formatDisplayDateTime(text: string): string {
  const moment = parseMoment(text);
  if (!moment) return text.split('T')[0] ?? '';
  if (!/[T ]\d/.test(text)) return moment.toLocaleDateString();
  return moment.toLocaleString(undefined, {
    year: 'numeric',
    month: 'short',
    day: 'numeric',
    hour: '2-digit',
    minute: '2-digit',
  });
}
