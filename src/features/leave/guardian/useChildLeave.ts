import { guardianAPI } from '@/core/account/guardianAPI';
import { useStudentContext } from '@/core/account/StudentContext';
import { ExplainedError } from '@/core/http/apiErrors';
import { useAfterEarlierVisit } from '@/core/http/useAfterEarlierVisit';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useLoadAfterSending } from '@/core/http/useLoadAfterSending';
import type { RecordId } from '@/core/session/types';
import { showAlert } from '@/platform/alert';
import { type GuardianLeaveRequest, newestFirst } from './guardianLeave';
import { guardianLeaveService } from './guardianLeaveService';

type ChildLeave = { requests: GuardianLeaveRequest[]; remainingDays?: number };

async function getChildLeave(studentId: RecordId, last?: ChildLeave): Promise<ChildLeave> {
  const [requests, balance] = await Promise.all([
    guardianLeaveService.getRequests(studentId),
    guardianLeaveService.getBalance(studentId).catch(() => undefined),
  ]);
  const remainingDays = balance ? balance.leave_balance.remaining : last?.remainingDays;
  return { requests: newestFirst(requests), remainingDays };
}

/** The app knows of no child also when its list could not be loaded: only the school can say that there is none. */
async function makeSureOfNoChild(): Promise<ChildLeave> {
  const children = await guardianAPI.getStudents();
  if (children.length > 0) throw new ExplainedError();
  return { requests: [] };
}

/** The requests of the child on the screen, and how many days are left; none after a load that failed. */
export function useChildLeave() {
  const { selectedStudent: child, isLoading, refreshSelectedStudent } = useStudentContext();
  const load = useKeyedLoad<ChildLeave>(
    child ? String(child.id) : isLoading ? null : 'nobody',
    (last) => (child ? getChildLeave(child.id, last) : makeSureOfNoChild()),
    {
      refreshesOnReturn: true,
      givesOnlyNewest: true,
      ...useLoadAfterSending('leave/guardian'),
      onFailure(error) {
        // What the school refuses to show is only said where the list would be.
        if (!(error instanceof ExplainedError)) showAlert('Error', 'Failed to load leave requests');
      },
    },
  );
  useAfterEarlierVisit('changed leave', () => void load.refresh());
  useAfterEarlierVisit('cancelled leave', () => void load.refresh());
  if (child) return load;
  const status = isLoading ? 'loading' : load.status;
  return { ...load, status, refresh: refreshSelectedStudent, reload: refreshSelectedStudent };
}
