import { isRecent } from '@/dates/isRecent';
import { DOUBLE_TAP_MS } from '@/platform/repeatedAlert';

/** To wait before another button or row takes the place of the tapped one: the second of two quick taps would land on it. */
export const untilTapsEnd = () => new Promise<void>((resolve) => setTimeout(resolve, DOUBLE_TAP_MS));

let removedAt = 0;

/** For rows that move up when one is removed: the second of two quick taps must not remove the next one. */
export function removeOne(remove: () => void) {
  if (isRecent(removedAt, DOUBLE_TAP_MS / 2)) return;
  removedAt = Date.now();
  remove();
}
