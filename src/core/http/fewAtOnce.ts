/** Browsers send no more than six to one server, and others are to find room: the user goes on meanwhile. */
const MOST_AT_ONCE = 4;

/**
 * Asks for many things, a few at a time: the time limit of a request must not run while it waits for others. Takes one after
 * the other until there is none, and ends with the first failure.
 */
export async function fewAtOnce<Item>(takeNext: () => Item | undefined, ask: (item: Item) => Promise<unknown>) {
  let hasFailed = false;
  const takeTurns = async () => {
    for (let item = takeNext(); item !== undefined; item = hasFailed ? undefined : takeNext()) await ask(item);
  };
  const turns = Array.from({ length: MOST_AT_ONCE }, () =>
    takeTurns().catch((error) => {
      hasFailed = true;
      throw error;
    }),
  );
  await Promise.all(turns);
}
