import { useRef } from 'react';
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
  const shown = useRef<Data>(undefined);
  const fetchOrKeep = () =>
    fetchData().catch((error) => {
      if (staysWhenRefused && shown.current && error instanceof ExplainedError) return shown.current;
      throw error;
    });
  const load = useKeyedLoad(key, fetchOrKeep, {
    onFailure,
    refreshesOnReturn: true,
    ...useLoadAfterSending(place),
  });
  shown.current = load.hasFailed ? undefined : load.data;
  return { ...load, data: shown.current };
}
