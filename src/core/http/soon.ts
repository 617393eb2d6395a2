import { NoAnswer } from './apiErrors';
import { withinTime } from './withinTime';

/** A home waits no longer before it says that nothing has come. */
const LONGEST_WAIT_MS = 15_000;

/** What came too late can still be shown, see `useKeyedLoad`. */
export class Late<Answer> extends NoAnswer {
  constructor(readonly answer: Promise<Answer>) {
    super();
  }
}

/** For the cards of a home: fails after a while, and brings the answer all the same. */
export const soon = <Answer>(answer: Promise<Answer>, longestWaitMs = LONGEST_WAIT_MS): Promise<Answer> =>
  withinTime(answer, longestWaitMs).catch((error) => {
    throw error instanceof NoAnswer ? new Late(answer) : error;
  });
