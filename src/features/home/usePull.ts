import { useSending } from '@/core/http/useSending';
import { emitGlobalRefresh } from '@/core/session/authEvents';

/** A pull on a home: loads all that it shows, then what stands in its header. */
export function usePull(refreshes: (() => Promise<void>)[]) {
  const { isLoading: refreshing, send } = useSending();
  const onRefresh = () =>
    send(async () => {
      await Promise.all(refreshes.map((refresh) => refresh()));
      emitGlobalRefresh();
    });
  return { refreshing, onRefresh };
}
