import { ENV } from '../session/config';
import { NoAnswer } from './apiErrors';

/**
 * Fails when nothing has come after a while: by default as long as the client waits for one answer. On a line that hangs, its
 * own tries would take two minutes.
 */
export async function withinTime<Answer>(
  answer: Promise<Answer>,
  longestWaitMs: number = ENV.API_TIMEOUT,
): Promise<Answer> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const isTooLate = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => reject(new NoAnswer()), longestWaitMs);
  });
  try {
    return await Promise.race([answer, isTooLate]);
  } finally {
    clearTimeout(timer);
  }
}
