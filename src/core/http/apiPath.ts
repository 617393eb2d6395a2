import type { RecordId } from '../session/types';

/**
 * Dots are a step through the path, even written as %2E, and some servers take %2F for a slash. Encoded twice they are a name
 * that no record has.
 */
const encodeSegment = (id: RecordId) =>
  encodeURIComponent(id)
    .replace(/^\.{1,2}$/, (dots) => '%252E'.repeat(dots.length))
    .replaceAll('%2F', '%252F');

/** Writes a path with every id as one segment: ids also arrive from push messages, where anybody may have written them. */
export const apiPath = (parts: TemplateStringsArray, ...ids: RecordId[]) =>
  parts.reduce((path, part, index) => path + encodeSegment(ids[index - 1] ?? '') + part);
