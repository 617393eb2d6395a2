/** Browsers send no more than six to one server, and others are to find room: the user goes on meanwhile. */
const MOST_AT_ONCE = 4;

/**
 * Asks for many things, a few at a time: the time limit of a request must not run while it waits for others. Ends with the
 * first failure, or once nobody wants the rest.
 */
export async function fewAtOnce<Item>(
  items: Item[],
  ask: (item: Item) => Promise<unknown>,
  isWanted: () => boolean = () => true,
) {
  const waiting = [...items];
  const takeTurns = async () => {
    while (waiting.length > 0 && isWanted()) {
      await ask(waiting.shift() as Item).catch((error) => {
        waiting.length = 0;
        throw error;
      });
    }
  };
  await Promise.all(Array.from({ length: MOST_AT_ONCE }, takeTurns));
}
