import { isSameId } from './ids';
import type { RecordId } from './types';

// A form may have been begun weeks ago, or last year. What no longer holds of it counts as not chosen.

/** What was chosen from a list that may have changed since. As long as the list has not come, it stays. */
export const stillOffered = (id: RecordId, offered: RecordId[] | undefined): RecordId =>
  !offered || offered.some((one) => isSameId(one, id)) ? id : '';

/**
 * A day ("2026-03-02") that has not passed since it was chosen. Where past days can be chosen as well, `chosenOn` says when
 * that was.
 */
export const stillToCome = (day: string, today: string, chosenOn = '') => (day >= today || day < chosenOn ? day : '');
