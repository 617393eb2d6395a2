import { ExplainedError } from './apiErrors';
import { type KeyedLoad, useKeyedLoad } from './useKeyedLoad';

type ExplainedLoad<Data> = Omit<KeyedLoad<Data>, 'change'> & {
  /** Why the last load failed, where anybody has said so in words for the user. */
  reason: string;
};

/** For pages on which a failure takes the place of what was loaded before, so that its reason can be read. */
export function useExplainedLoad<Data>(key: string, fetchData: () => Promise<Data>): ExplainedLoad<Data> {
  const { data: answer, ...load } = useKeyedLoad(key, async (): Promise<{ data?: Data; reason: string }> => {
    try {
      return { data: await fetchData(), reason: '' };
    } catch (error) {
      return { reason: error instanceof ExplainedError ? error.message : '' };
    }
  });
  const data = answer?.data;
  return { ...load, data, hasFailed: !!answer && data === undefined, reason: answer?.reason ?? '' };
}
