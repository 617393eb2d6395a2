import { useChildLoad } from '@/core/account/useChildLoad';
import { ExplainedError } from '@/core/http/apiErrors';
import { useAfterEarlierVisit } from '@/core/http/useAfterEarlierVisit';
import { useLoadAfterSending } from '@/core/http/useLoadAfterSending';
import type { RecordId } from '@/core/session/types';
import { showAlert } from '@/platform/alert';
import { findDecided } from './decidedRequests';
import type { GuardianLeaveRequest } from './guardianLeave';
import { guardianLeaveService } from './guardianLeaveService';

type ChildLeave = {
  requests: GuardianLeaveRequest[];
  remainingDays?: number;
  /** Those of which the guardian is still to hear how the school has decided. */
  decided: GuardianLeaveRequest[];
};

async function getChildLeave(studentId: RecordId, last?: ChildLeave): Promise<ChildLeave> {
  const [requests, balance] = await Promise.all([
    guardianLeaveService.getLeaveRequests(studentId),
    guardianLeaveService.getBalance(studentId).catch(() => undefined),
  ]);
  const remainingDays = balance ? balance.leave_balance.remaining : last?.remainingDays;
  return { requests, remainingDays, decided: await findDecided(studentId, requests) };
}

/** The requests of the child on the screen, and how many days are left; none after a load that failed. */
export function useChildLeave() {
  const load = useChildLoad<ChildLeave>(
    {
      subject: 'leave',
      refreshesOnReturn: true,
      givesOnlyNewest: true,
      ...useLoadAfterSending('leave/guardian'),
      onFailure(error) {
        // What the school refuses to show is only said where the list would be.
        if (!(error instanceof ExplainedError)) showAlert('Error', 'Failed to load leave requests');
      },
    },
    ({ id }, last) => getChildLeave(id, last),
  );
  useAfterEarlierVisit('changed leave', () => void load.refresh());
  useAfterEarlierVisit('cancelled leave', () => void load.refresh());
  return load;
}
