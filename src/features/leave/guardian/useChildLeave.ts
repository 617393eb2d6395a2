import { guardianAPI } from '@/core/account/guardianAPI';
import { useStudentContext } from '@/core/account/StudentContext';
import { ExplainedError } from '@/core/http/apiErrors';
import { dataOf, listOf } from '@/core/http/replies';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import type { RecordId } from '@/core/session/types';
import { showAlert } from '@/platform/alert';
import { type GuardianLeaveRequest, newestFirst, transformLeaveRequest } from './guardianLeave';
import { guardianLeaveService, type StudentLeaveBalance } from './guardianLeaveService';

type ChildLeave = { requests: GuardianLeaveRequest[]; balance?: StudentLeaveBalance };

async function getChildLeave(studentId: RecordId): Promise<ChildLeave> {
  const [records, stats] = await Promise.all([
    dataOf(guardianLeaveService.getLeaveRequests(studentId)),
    guardianLeaveService.getLeaveStats(studentId),
  ]);
  const requests = listOf(records).map((record) => transformLeaveRequest(record, studentId));
  return { requests: newestFirst(requests), balance: stats.success ? stats.data?.leave_balance : undefined };
}

/** The app knows of no child also when its list could not be loaded: only the school can say that there is none. */
async function makeSureOfNoChild(): Promise<ChildLeave> {
  const children = listOf(await dataOf(guardianAPI.getStudents()));
  if (children.length > 0) throw new ExplainedError();
  return { requests: [] };
}

/** The requests and the balance of the child on the screen; none after a load that failed. */
export function useChildLeave() {
  const { selectedStudent: child, isLoading, refreshSelectedStudent } = useStudentContext();
  const load = useKeyedLoad(
    child ? String(child.id) : isLoading ? null : 'nobody',
    () => (child ? getChildLeave(child.id) : makeSureOfNoChild()),
    {
      onFailure(error) {
        // What the school refuses to show is only said where the list would be.
        if (!(error instanceof ExplainedError)) showAlert('Error', 'Failed to load leave requests');
      },
    },
  );
  const data = load.hasFailed ? undefined : load.data;
  if (child) return { ...load, data };
  const status = isLoading ? 'loading' : load.status;
  return { ...load, data, status, refresh: refreshSelectedStudent, reload: refreshSelectedStudent };
}
