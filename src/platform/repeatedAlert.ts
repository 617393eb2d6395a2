import { isRecent } from '@/dates/isRecent';

/** The second of two quick taps comes within it. */
export const DOUBLE_TAP_MS = 1000;

let newest: { text: string; askedAt: number } | undefined;

/** Whether the same is said or asked again at once: the second of two quick taps can come before the alert stands. */
export function isRepeatedAlert(title: string, message = '') {
  const text = `${title}\n${message}`;
  if (newest?.text === text && isRecent(newest.askedAt, DOUBLE_TAP_MS)) return true;
  newest = { text, askedAt: Date.now() };
  return false;
}

/** Once it is closed, the same may come again. */
export const forgetAlert = () => {
  newest = undefined;
};
