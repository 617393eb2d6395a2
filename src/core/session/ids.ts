import type { RecordId } from './types';

/** Servers send the same id as a number here and as a text there. */
export const isSameId = (a: RecordId | null | undefined, b: RecordId | null | undefined) =>
  a != null && b != null && String(a) === String(b);
