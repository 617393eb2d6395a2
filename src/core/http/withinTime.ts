import { NoAnswer } from './apiErrors';

/** On a line that hangs, the client's own tries would take two minutes. */
const LONGEST_WAIT_MS = 15_000;

/** Fails when nothing has come after a while. */
export async function withinTime<Answer>(answer: Promise<Answer>, longestWaitMs = LONGEST_WAIT_MS): Promise<Answer> {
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
