import { isList, listOf } from '@/core/http/replies';

/** The rows of a list that an answer must hold. Without it the load has failed: nothing must look empty then. */
export function rowsOf<Row extends object>(list: readonly (Row | null)[] | null | undefined): Row[] {
  if (!isList(list)) throw new Error('The answer holds no list');
  return listOf(list);
}
