import { withinTime } from './withinTime';

/** Like `withinTime`, for what must not happen after all once the user was told that it has failed: it is cancelled. */
export async function nowOrNever<Answer>(
  ask: (signal: AbortSignal) => Promise<Answer>,
  longestWaitMs?: number,
): Promise<Answer> {
  const abort = new AbortController();
  try {
    return await withinTime(ask(abort.signal), longestWaitMs);
  } finally {
    abort.abort();
  }
}
