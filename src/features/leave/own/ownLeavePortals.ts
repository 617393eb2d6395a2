import { deliver, factsOf } from '@/core/http/deliver';
import type { OwnLeaveRecord } from '../leaveTypes';
import { isSameLeave } from '../shared/isSameLeave';
import { type OwnLeaveRole, ownLeaveService } from './ownLeaveService';
import type { OwnLeaveApplication } from './ownLeaveTypes';

/** In what teachers and office staff differ when they ask for leave themselves. */
export const OWN_LEAVE_PORTALS = {
  teacher: { role: 'teacher', tellsFailedLoads: false },
  staff: { role: 'staff', tellsFailedLoads: true },
} as const satisfies Record<OwnLeaveRole, unknown>;
export type OwnLeavePortal = (typeof OWN_LEAVE_PORTALS)[OwnLeaveRole];

export const newLeaveKey = ({ role }: OwnLeavePortal) => `leave/${role}/new`;

/** `listed` is what the school has already, where that is known: one of these may say the same. */
export function applyForLeave(
  { role }: OwnLeavePortal,
  key: string,
  application: OwnLeaveApplication,
  listed?: OwnLeaveRecord[],
) {
  const { attachment, ...texts } = application;
  const getList = async () => (await ownLeaveService.getRequests(role)).requests;
  return deliver({
    key,
    content: { ...texts, file: attachment && factsOf(attachment) },
    getKnown: async () => (listed ?? (await getList())).map(({ id }) => String(id)),
    send: () => ownLeaveService.apply(role, application),
    isDone: async (sent, known) =>
      (await getList()).some((one) => !known?.includes(String(one.id)) && isSameLeave(one, sent)),
  });
}
