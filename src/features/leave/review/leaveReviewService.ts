import { isAxiosError } from 'axios';
import { apiPath, client } from '@/core/http/client';
import type { ApiResponse, RecordId } from '@/core/session/types';
import type { EmployeeLeaveRequest, LeaveRequestCounts, StudentLeaveRequest } from '../leaveTypes';
import type { DecisionAction } from './decisions';

type ReviewedRequest = StudentLeaveRequest | EmployeeLeaveRequest;

type ReviewListReply = {
  requests?: (ReviewedRequest | null)[];
  counts?: LeaveRequestCounts;
  pagination?: { last_page?: number };
};
/** A request in few words, as a home shows it. */
export type PendingLeaveItem = {
  id: RecordId;
  name: string;
  initial?: string | null;
  avatar?: string | null;
  type?: string | null;
  /** Ready to be shown, such as "Jan 6". */
  date?: string | null;
  is_today?: boolean;
  days_until?: number;
  // Who asks: each role's server says it in a field of its own.
  grade?: string | null;
  department?: string | null;
  context_label?: string | null;
  user_type?: string | null;
};
type PendingReply = { requests?: (PendingLeaveItem | null)[]; total_pending?: number };
export type DecisionReply = { approved_by?: string; rejected_by?: string };

/** Where a role finds the requests that it decides on. */
export type ReviewPath =
  | '/teacher/leave-requests'
  | `/staff/leave-requests/${'students' | 'teachers'}`
  | `/admin/leave-requests/${'students' | 'teachers' | 'staff'}`;

const PAGE_SIZE = 20;

/** An administrator's server answers like this when there is nothing. */
const replyToMissing =
  <Data>(reply: ApiResponse<Data>) =>
  (error: unknown) => {
    if (isAxiosError(error) && error.response?.status === 404) return { data: reply };
    throw error;
  };

export const leaveReviewService = {
  async getRequests(path: ReviewPath): Promise<ApiResponse<ReviewListReply>> {
    const { data } = await client.get(path);
    return data;
  },

  /** Only administrators get their lists in pages. */
  async getPage(path: ReviewPath, page: number): Promise<ApiResponse<ReviewListReply>> {
    const { data } = await client
      .get(path, { params: { page, per_page: PAGE_SIZE } })
      .catch(replyToMissing<ReviewListReply>({ success: true, data: {} }));
    return data;
  },

  async getRequest(path: ReviewPath, id: string): Promise<ApiResponse<ReviewedRequest>> {
    const { data } = await client
      .get(path + apiPath`/${id}`)
      .catch(replyToMissing<ReviewedRequest>({ success: false, message: 'Leave request not found' }));
    return data;
  },

  async getPendingLeaveRequests(path: ReviewPath): Promise<ApiResponse<PendingReply>> {
    const request = client.get(`${path}/pending`);
    const { data } = await (path.startsWith('/admin/')
      ? request.catch(replyToMissing<PendingReply>({ success: true, data: { requests: [] } }))
      : request);
    return data;
  },

  async decide(
    path: ReviewPath,
    id: string,
    action: DecisionAction,
    remarks: string,
  ): Promise<ApiResponse<DecisionReply>> {
    const { data } = await client.post(path + apiPath`/${id}/${action}`, { remarks });
    return data;
  },
};
