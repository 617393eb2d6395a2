/**
 * Servers send a filtered list as an object, whose names are the numbers that its rows had before, and a null among its
 * rows. What is no list counts as none.
 */
export function listOf<Row extends object>(list: readonly (Row | null)[] | null | undefined): Row[] {
  const isList = !!list && typeof list === 'object' && Object.keys(list).every((name) => /^\d+$/.test(name));
  return isList ? Object.values(list).filter((row) => !!row && typeof row === 'object') : [];
}
