import { isRecent } from '@/dates/isRecent';

/** Whoever looks around comes by the same page every few seconds, and many servers allow sixty requests a minute. */
const FRESH_FOR_MS = 30_000;

let changes = 0;

/** Something was sent to the school, or has come from it: what was loaded before may no longer hold. */
export const noteChange = () => {
  changes += 1;
};

/** To be called when a question goes out. What it gives tells whether the answer can still be taken for new. */
export function beginFreshness() {
  const askedAt = Date.now();
  const changesBefore = changes;
  return () => changes === changesBefore && isRecent(askedAt, FRESH_FOR_MS);
}
