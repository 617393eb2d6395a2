/** The public geocoder allows one request a second, and shuts out whoever asks more often. */
const PAUSE_MS = 1100;

let lastInLine: Promise<unknown> = Promise.resolve();

/**
 * Sends a request once all those before it have ended, each followed by a pause. One that is no longer wanted when its
 * turn comes is not sent.
 */
export function sendInTurn<Answer>(isWanted: () => boolean, send: () => Promise<Answer>): Promise<Answer | undefined> {
  let isSent = false;
  const answer = lastInLine.then(() => {
    isSent = isWanted();
    return isSent ? send() : undefined;
  });
  const pause = () => (isSent ? new Promise<void>((resolve) => setTimeout(() => resolve(), PAUSE_MS)) : undefined);
  lastInLine = answer.then(pause, pause);
  return answer;
}
