import { ExplainedError } from '@/core/http/apiErrors';
import { type KeyedLoad, useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useLoadAfterSending } from '@/core/http/useLoadAfterSending';

type LeaveLoadOptions = {
  onFailure?: (error: unknown) => void;
  /** What is shown stays when the server answers that it gives nothing. */
  staysWhenRefused?: boolean;
  /** Under which deliveries change them. */
  place?: string;
};

/**
 * Requests that vanish when a load fails, so that nobody decides by what may have changed. Decisions are also taken on
 * other screens and by other people, so they load anew on return.
 */
export function useLeaveLoad<Data>(
  key: string,
  fetchData: () => Promise<Data>,
  { onFailure, staysWhenRefused = false, place }: LeaveLoadOptions = {},
): KeyedLoad<Data> {
  const fetchOrKeep = (last: Data | undefined) =>
    fetchData().catch((error) => {
      if (staysWhenRefused && last && error instanceof ExplainedError) return last;
      throw error;
    });
  return useKeyedLoad(key, fetchOrKeep, {
    onFailure,
    refreshesOnReturn: true,
    givesOnlyNewest: true,
    ...useLoadAfterSending(place),
  });
}
