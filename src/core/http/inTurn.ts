import { isCancel } from 'axios';

/**
 * Servers differ in how something is said to them, so each way is tried until one works. Fails as the last one did, or
 * with a failure after which another way is not worth a try.
 */
export async function inTurn<Answer>(
  ways: (() => Promise<Answer>)[],
  isWorthAnotherTry: (error: unknown) => boolean = () => true,
): Promise<Answer> {
  let failure: unknown;
  for (const way of ways) {
    try {
      return await way();
    } catch (error) {
      // Whoever signs in next has not asked for this.
      if (isCancel(error) || !isWorthAnotherTry(error)) throw error;
      failure = error;
    }
  }
  throw failure;
}
