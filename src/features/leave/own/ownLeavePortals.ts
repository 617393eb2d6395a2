import { ExplainedError } from '@/core/http/apiErrors';
import { deliver } from '@/core/http/deliver';
import { isSameLeave } from '../shared/isSameLeave';
import { type OwnLeaveRole, ownLeaveService } from './ownLeaveService';
import type { OwnLeaveApplication } from './ownLeaveTypes';

/** In what teachers and office staff differ when they ask for leave themselves. */
export const OWN_LEAVE_PORTALS = {
  teacher: { role: 'teacher', tellsFailedLoads: false, sendsAgain: false },
  staff: { role: 'staff', tellsFailedLoads: true, sendsAgain: true },
} as const satisfies Record<OwnLeaveRole, unknown>;
export type OwnLeavePortal = (typeof OWN_LEAVE_PORTALS)[OwnLeaveRole];

const wasContextSwitched = (error: unknown): error is Error =>
  (error as { contextSwitched?: boolean } | undefined)?.contextSwitched === true;

export const newLeaveKey = ({ role }: OwnLeavePortal) => `leave/${role}/new`;

/** A form goes out once: when the app had to change to another membership for it, it has to be sent again. */
export function applyForLeave(portal: OwnLeavePortal, application: OwnLeaveApplication) {
  const { role, sendsAgain } = portal;
  const { attachment, ...texts } = application;
  const apply = () => ownLeaveService.apply(role, application);
  return deliver({
    key: `${newLeaveKey(portal)}/${texts.start_date}/${texts.end_date}`,
    content: { ...texts, file: attachment?.name },
    send: () =>
      apply().catch((error) => {
        if (!wasContextSwitched(error)) throw error;
        if (sendsAgain) return apply();
        throw new ExplainedError(error.message);
      }),
    isDone: async (sent) => (await ownLeaveService.getRequests(role)).requests.some((one) => isSameLeave(one, sent)),
  });
}
