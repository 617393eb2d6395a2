import { ExplainedError } from '@/core/http/apiErrors';
import { apiPath } from '@/core/http/apiPath';
import { ask, noneAt404, post } from '@/core/http/ask';
import { isList } from '@/core/reading/listOf';
import { flagOf, idOf, numberOf, record, requiredRows, rows, textOf, type ValueOf } from '@/core/reading/readers';
import { isSameId } from '@/core/session/ids';
import { readCounts, readReviewedRequest } from '../leaveTypes';
import type { DecisionAction } from './decisions';

const readList = record({
  requests: requiredRows(readReviewedRequest),
  counts: readCounts,
  pagination: record({ last_page: numberOf }),
});

/** A request in few words, as a home shows it. */
const readPendingItem = record({
  id: idOf,
  name: textOf,
  initial: textOf,
  avatar: textOf,
  type: textOf,
  /** Ready to be shown, such as "Jan 6". */
  date: textOf,
  is_today: flagOf,
  days_until: numberOf,
  // Who asks: each role's server says it in a field of its own.
  grade: textOf,
  department: textOf,
  context_label: textOf,
  user_type: textOf,
});
export type PendingLeaveItem = ValueOf<typeof readPendingItem>;

const readPendingReply = record({ requests: (list) => list, total_pending: numberOf });

/** A reply without its list says nothing, while an empty list says that nothing waits. */
function readPending(sent: unknown) {
  const reply = readPendingReply(sent);
  const requests = rows(readPendingItem)(reply.requests);
  if (!isList(reply.requests) && reply.total_pending !== 0) throw new ExplainedError();
  return { requests, total: reply.total_pending ?? requests.length };
}

/** Where a role finds the requests that it decides on. */
export type ReviewPath =
  | '/teacher/leave-requests'
  | `/staff/leave-requests/${'students' | 'teachers'}`
  | `/admin/leave-requests/${'students' | 'teachers' | 'staff'}`;

const PAGE_SIZE = 20;

/** An administrator's server answers with 404 when there is nothing. */
const noneAt = <Value>(path: ReviewPath, none: Value) => (path.startsWith('/admin/') ? noneAt404(none) : {});

export const leaveReviewService = {
  /** Only administrators get their lists in pages. */
  getRequests: (path: ReviewPath, page?: number) =>
    ask(path, readList, { params: page && { page, per_page: PAGE_SIZE }, ...noneAt(path, readList({ requests: [] })) }),
  getRequest: (path: ReviewPath, id: string) => ask(path + apiPath`/${id}`, readReviewedRequest),
  /** How a request stands. An administrator's list comes in pages, but tells of each request alone as well. */
  async getStatus(path: ReviewPath, id: string) {
    const request = path.startsWith('/admin/')
      ? await leaveReviewService.getRequest(path, id)
      : (await leaveReviewService.getRequests(path)).requests.find((one) => isSameId(one.id, id));
    return request?.status.toLowerCase();
  },
  getPending: (path: ReviewPath) => ask(`${path}/pending`, readPending, noneAt(path, readPending({ requests: [] }))),
  decide: (path: ReviewPath, id: string, action: DecisionAction, remarks: string) =>
    post(path + apiPath`/${id}/${action}`, { remarks }),
};
