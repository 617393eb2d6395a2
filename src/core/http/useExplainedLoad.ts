import { ExplainedError } from './apiErrors';
import { type KeyedLoad, useKeyedLoad } from './useKeyedLoad';

type ExplainedLoad<Data> = Omit<KeyedLoad<Data>, 'change'> & {
  /** Why the last load failed, if it has. */
  reason: string;
};

/**
 * For pages on which a failure takes the place of what was loaded before, so that its reason can be read: `failedText`
 * where nobody has given one in words for the user.
 */
export function useExplainedLoad<Data>(
  key: string,
  fetchData: () => Promise<Data>,
  failedText: string,
): ExplainedLoad<Data> {
  const { data: answer, ...load } = useKeyedLoad(key, async (): Promise<{ data?: Data; reason?: string }> => {
    try {
      return { data: await fetchData() };
    } catch (error) {
      return { reason: error instanceof ExplainedError ? error.message : '' };
    }
  });
  const data = answer?.data;
  return { ...load, data, hasFailed: !!answer && data === undefined, reason: answer?.reason || failedText };
}
