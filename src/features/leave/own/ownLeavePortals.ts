import { ExplainedError } from '@/core/http/apiErrors';
import { dataOf, listOf } from '@/core/http/replies';
import type { OwnLeaveRecord } from '../leaveTypes';
import type { LeaveListData } from '../shared/LeaveList';
import { readCounts } from '../shared/leaveStatuses';
import { type OwnLeaveRole, ownLeaveService } from './ownLeaveService';
import type { OwnLeaveApplication } from './ownLeaveTypes';

/** In what teachers and office staff differ when they ask for leave themselves. */
export const OWN_LEAVE_PORTALS = {
  teacher: { role: 'teacher', tellsFailedLoads: false, sendsAgain: false },
  staff: { role: 'staff', tellsFailedLoads: true, sendsAgain: true },
} as const satisfies Record<OwnLeaveRole, unknown>;
export type OwnLeavePortal = (typeof OWN_LEAVE_PORTALS)[OwnLeaveRole];

export async function getOwnLeave({ role }: OwnLeavePortal): Promise<LeaveListData<OwnLeaveRecord>> {
  const { requests, counts } = await dataOf(ownLeaveService.getRequests(role));
  return {
    requests: listOf(requests).map((one) => ({ ...one, type: one.type ?? '', status: one.status ?? '' })),
    counts: readCounts(counts),
  };
}

const wasContextSwitched = (error: unknown): error is Error =>
  (error as { contextSwitched?: boolean } | undefined)?.contextSwitched === true;

/** A form goes out once: when the app had to change to another membership for it, it has to be sent again. */
export async function applyForLeave({ role, sendsAgain }: OwnLeavePortal, application: OwnLeaveApplication) {
  const apply = () => ownLeaveService.apply(role, application);
  try {
    return await apply().catch((error) => {
      if (sendsAgain && wasContextSwitched(error)) return apply();
      throw error;
    });
  } catch (error) {
    throw wasContextSwitched(error) ? new ExplainedError(error.message) : error;
  }
}
