import { soon } from '@/core/http/soon';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useLoadAfterSending } from '@/core/http/useLoadAfterSending';
import { isSameId } from '@/core/session/ids';
import type { Decision } from './decisions';
import { leaveReviewService } from './leaveReviewService';
import type { PendingList } from './pendingLists';

/** A list of a home with what waits in it, which stays when a later load fails. */
export function usePendingList(list: PendingList) {
  const { path } = list;
  const load = useKeyedLoad(path, () => soon(leaveReviewService.getPending(path)), {
    // Others decide as well, and so does the list behind it.
    refreshesOnReturn: true,
    ...useLoadAfterSending(`leave/decisions/${path}`),
  });

  /** What was decided leaves the list at once. It loads after each decision, from whichever page that was sent. */
  const removeDecided = (decided?: Decision) => {
    if (!decided) return void load.refresh();
    load.change(({ requests, total }) => ({
      requests: requests.filter(({ id }) => !isSameId(id, decided.id)),
      total: Math.max(0, total - 1),
    }));
  };
  return { ...list, load, removeDecided };
}

export type LoadedPendingList = ReturnType<typeof usePendingList>;
