import type { KeyedLoad } from './useKeyedLoad';

/**
 * Whether something may still come or fail for the first time. Until then nothing that can be tapped stands below it: a card
 * that grows would push it away from under a thumb.
 */
export const isAwaited = ({ data, status, hasFailed }: Pick<KeyedLoad<unknown>, 'data' | 'status' | 'hasFailed'>) =>
  data === undefined && status === 'loading' && !hasFailed;
