import { dataOf, listOf } from '@/core/http/replies';
import { useLeaveLoad } from '../shared/useLeaveLoad';
import { leaveReviewService } from './leaveReviewService';

const MAX_DASHBOARD_PENDING_LEAVE_REQUESTS = 3;

/** The first requests that wait for a teacher's answer, and how many there are. */
export async function getPendingLeave() {
  const { requests, total_pending: total } = await dataOf(leaveReviewService.getPendingLeaveRequests());
  return { requests: listOf(requests).slice(0, MAX_DASHBOARD_PENDING_LEAVE_REQUESTS), total: total ?? 0 };
}

/** 0 as long as nobody knows. */
export const usePendingLeaveCount = () => useLeaveLoad('pending', getPendingLeave).data?.total ?? 0;
