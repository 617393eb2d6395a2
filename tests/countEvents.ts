/** Counts how often something is announced in each test of a file, from the `beforeEach` blocks that stand above it on. */
export function countEvents(subscribe: (listener: () => void) => () => void) {
  let count = 0;
  let unsubscribe: () => void;
  beforeEach(() => {
    count = 0;
    unsubscribe = subscribe(() => {
      count += 1;
    });
  });
  afterEach(() => unsubscribe());
  return () => count;
}
