import { isSameId } from '@/core/session/ids';
import { ownedStore } from '@/core/session/ownedStore';
import type { RecordId } from '@/core/session/types';
import type { GuardianLeaveRequest } from './guardianLeave';

/** Which requests of a child this phone has last seen waiting at the school, or decided and not yet dismissed. */
const keyOf = (studentId: RecordId) => `followedLeave:${studentId}`;

/** What the school has decided since. What was cancelled or is gone is not news. */
export async function findDecided(studentId: RecordId, requests: GuardianLeaveRequest[]) {
  const followedIds = (await ownedStore.read<RecordId[]>(keyOf(studentId)).catch(() => null)) ?? [];
  return requests.filter(
    ({ id, status }) => ['Approved', 'Rejected'].includes(status) && followedIds.some((one) => isSameId(one, id)),
  );
}

/** On a full phone the last ones stay. */
export function followRequests(studentId: RecordId, requests: GuardianLeaveRequest[], decided: GuardianLeaveRequest[]) {
  const ids = [...requests.filter(({ status }) => status === 'Pending'), ...decided].map(({ id }) => id);
  ownedStore.write(keyOf(studentId), ids).catch(() => undefined);
}
