import { ExplainedError } from '@/core/http/apiErrors';
import { dataOf, isList, listOf } from '@/core/http/replies';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { isSameId } from '@/core/session/ids';
import type { Decision } from './decisions';
import { leaveReviewService, type ReviewPath } from './leaveReviewService';
import type { PendingList } from './pendingLists';

/** What waits for an answer. The total also counts what the server did not send along. */
async function getPendingLeave(path: ReviewPath) {
  const { requests, total_pending: total } = await dataOf(leaveReviewService.getPendingLeaveRequests(path));
  if (!isList(requests) && total !== 0) throw new ExplainedError();
  const rows = listOf(requests);
  return { requests: rows, total: typeof total === 'number' ? total : rows.length };
}

/** A list of a home with what waits in it, which stays when a later load fails. */
export function usePendingList(list: PendingList) {
  const { path, refreshesOnReturn } = list;
  const load = useKeyedLoad(path, () => getPendingLeave(path), { refreshesOnReturn });

  /** What was decided leaves the list at once, even if that cannot be loaded again. */
  const refreshAfterDecision = async (decided?: Decision) => {
    if (!decided) return load.refresh();
    load.change(({ requests, total }) => ({
      requests: requests.filter(({ id }) => !isSameId(id, decided.id)),
      total: Math.max(0, total - 1),
    }));
    // The next decision need not wait for it.
    void load.refresh();
  };
  return { ...list, load, refreshAfterDecision };
}

export type LoadedPendingList = ReturnType<typeof usePendingList>;
