/** Servers send a filtered list as an object, whose names are the numbers that its rows had before. */
export const isList = (list: unknown): list is object =>
  !!list && typeof list === 'object' && Object.keys(list).every((name) => /^\d+$/.test(name));

/** The rows of a list, without the nulls that servers send among them. What is no list counts as none. */
export function listOf<Row extends object>(list: readonly (Row | null)[] | null | undefined): Row[] {
  return isList(list) ? Object.values(list).filter((row) => !!row && typeof row === 'object') : [];
}
