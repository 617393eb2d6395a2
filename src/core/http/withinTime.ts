import { CanceledError } from 'axios';
import { ENV } from '../session/config';
import { rememberSession } from '../session/rememberSession';
import { NoAnswer } from './apiErrors';

/**
 * Fails when nothing has come after a while: by default as long as the client waits for one answer. On a line that hangs, its
 * own tries would take two minutes. Whoever has signed in by then has not asked: nothing goes on for them, or is told.
 */
export async function withinTime<Answer>(
  answer: Promise<Answer>,
  longestWaitMs: number = ENV.API_TIMEOUT,
): Promise<Answer> {
  const isSameSession = rememberSession();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const isTooLate = new Promise<never>((_resolve, reject) => {
    const giveUp = () => reject(isSameSession() ? new NoAnswer() : new CanceledError('The session has ended'));
    timer = setTimeout(giveUp, longestWaitMs);
  });
  try {
    return await Promise.race([answer, isTooLate]);
  } finally {
    clearTimeout(timer);
  }
}
