import { ExplainedError } from '@/core/http/apiErrors';
import { dataOf, isList, listOf } from '@/core/http/replies';
import { type KeyedLoad, useKeyedLoad } from '@/core/http/useKeyedLoad';
import { isSameId } from '@/core/session/ids';
import type { Decision } from './decisions';
import { leaveReviewService, type PendingLeaveItem, type ReviewPath } from './leaveReviewService';

/** What waits for an answer. The total also counts what the server did not send along. */
export type PendingLeave = { requests: PendingLeaveItem[]; total: number };

export async function getPendingLeave(path: ReviewPath): Promise<PendingLeave> {
  const { requests, total_pending: total } = await dataOf(leaveReviewService.getPendingLeaveRequests(path));
  if (!isList(requests) && total !== 0) throw new ExplainedError();
  const rows = listOf(requests);
  return { requests: rows, total: typeof total === 'number' ? total : rows.length };
}

/** What waits for the signed-in teacher. */
export const useTeachersPendingLeave = () =>
  useKeyedLoad('pending', () => getPendingLeave('/teacher/leave-requests'), { refreshesOnReturn: true });

/** What was decided leaves its list at once, even if that cannot be loaded again. */
export const refreshAfterDecision = (load: KeyedLoad<PendingLeave>) => async (decided?: Decision) => {
  if (!decided) return load.refresh();
  load.change(({ requests, total }) => ({
    requests: requests.filter(({ id }) => !isSameId(id, decided.id)),
    total: Math.max(0, total - 1),
  }));
  // The next decision need not wait for it.
  void load.refresh();
};

/** 0 as long as nobody knows. */
export const usePendingLeaveCount = () => useTeachersPendingLeave().data?.total ?? 0;
