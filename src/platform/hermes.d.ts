// What phones have of the libraries that `tsconfig.phone.json` leaves out, since they lack the rest of them.

interface NewerArrayMethods<Item> {
  findLast<Found extends Item>(
    predicate: (item: Item, index: number, items: Item[]) => item is Found,
  ): Found | undefined;
  findLast(predicate: (item: Item, index: number, items: Item[]) => unknown): Item | undefined;
  findLastIndex(predicate: (item: Item, index: number, items: Item[]) => unknown): number;
  toReversed(): Item[];
  toSpliced(start: number, deleteCount?: number, ...items: Item[]): Item[];
  with(index: number, item: Item): Item[];
}
interface Array<T> extends NewerArrayMethods<T> {}
interface ReadonlyArray<T> extends NewerArrayMethods<T> {}

interface String {
  matchAll(pattern: RegExp): IterableIterator<RegExpMatchArray>;
}
