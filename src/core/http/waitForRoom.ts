import { isRecent } from '@/dates/isRecent';

/** Many servers allow each user sixty requests a minute. The user's own ones find room among these. */
const MOST_A_MINUTE = 40;
const MINUTE_MS = 60_000;

/** When the last ones went out, or will do so. */
let times: number[] = [];

/** To be waited for before each of the many questions that load behind a page, so that nobody is refused because of them. */
export async function waitForRoom() {
  const now = Date.now();
  // A clock that was set back must hold nobody up.
  times = times.filter((time) => isRecent(time, 10 * MINUTE_MS)).slice(-MOST_A_MINUTE);
  const [first = 0] = times.length < MOST_A_MINUTE ? [] : times;
  const time = Math.max(now, first + MINUTE_MS);
  times.push(time);
  if (time > now) await new Promise<void>((resolve) => setTimeout(resolve, time - now));
}
