import { isCancel } from 'axios';
import { withinTime } from './withinTime';

/** What the school has by now, for whoever is about to send: nothing where it does not say, which must hold nobody up. */
export const look = <Answer>(answer: Promise<Answer>): Promise<Answer | undefined> =>
  withinTime(answer).catch((error) => {
    if (isCancel(error)) throw error;
    return undefined;
  });
