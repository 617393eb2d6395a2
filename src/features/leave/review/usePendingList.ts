import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { getPendingLeave } from './pendingLeave';
import type { PendingList } from './pendingLists';

/** A list of a home with what waits in it, which stays when a later load fails. */
export const usePendingList = (list: PendingList) => ({
  ...list,
  load: useKeyedLoad(list.path, () => getPendingLeave(list.path)),
});

export type LoadedPendingList = ReturnType<typeof usePendingList>;
