import type { RecordId } from './types';

const textOf = (id: RecordId | null | undefined) => String(id ?? '');

/** Servers send the same id as a number here and as a text there. What has no id is the same as nothing. */
export const isSameId = (a: RecordId | null | undefined, b: RecordId | null | undefined) =>
  textOf(a) !== '' && textOf(a) === textOf(b);
