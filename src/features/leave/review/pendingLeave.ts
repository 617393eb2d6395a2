import { ExplainedError } from '@/core/http/apiErrors';
import { dataOf, isList, listOf } from '@/core/http/replies';
import { useLeaveLoad } from '../shared/useLeaveLoad';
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
export const useTeachersPendingLeave = () => useLeaveLoad('pending', () => getPendingLeave('/teacher/leave-requests'));

/** 0 as long as nobody knows. */
export const usePendingLeaveCount = () => useTeachersPendingLeave().data?.total ?? 0;
