/** The bundle decides what it calls and with what. */
// biome-ignore lint/suspicious/noExplicitAny: nothing on this border has a type.
export type Any = any;
/** What a phone's own code gives to that of the app, as far as its screens need it: all else does nothing. */
export const lenient = (known: object): Any =>
  new Proxy(known, {
    get: (members: Any, name) =>
      name in members || typeof name === 'symbol' || name === 'then' || name === 'toJSON'
        ? members[name]
        : () => undefined,
    has: () => true,
  });
