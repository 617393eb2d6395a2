import { ensureContextMatchesSessionRole } from '@/core/account/contexts';
import { apiPath } from '@/core/http/apiPath';
import { ask, post, remove } from '@/core/http/ask';
import { toForm } from '@/core/http/toForm';
import { record, requiredRows } from '@/core/reading/readers';
import { ENV } from '@/core/session/config';
import type { RecordId } from '@/core/session/types';
import { appendFile } from '@/platform/formFile';
import { readCounts, readOwnLeave } from '../leaveTypes';
import type { OwnLeaveApplication } from './ownLeaveTypes';

export type OwnLeaveRole = 'teacher' | 'staff';

/** Office staff with several memberships may be active under another one. */
const enter = async (role: OwnLeaveRole) => {
  if (role === 'staff') await ensureContextMatchesSessionRole(role);
};

const FILE_FIELDS = { teacher: 'attachments', staff: 'attachment' };

const readList = record({ requests: requiredRows(readOwnLeave), counts: readCounts });

/** The leave of the signed-in teacher or member of the office staff. */
export const ownLeaveService = {
  async getRequests(role: OwnLeaveRole) {
    await enter(role);
    return ask(`/${role}/my-leave-requests`, readList, { params: { page: 1, per_page: 10 } });
  },
  async getRequest(role: OwnLeaveRole, id: RecordId) {
    await enter(role);
    return ask(apiPath`/${role}/my-leave-requests/${id}`, readOwnLeave);
  },
  async apply(role: OwnLeaveRole, { attachment, ...texts }: OwnLeaveApplication) {
    await enter(role);
    const build = async () => {
      const form = toForm(texts);
      if (attachment) await appendFile(form, FILE_FIELDS[role], attachment);
      return form;
    };
    // After a change of membership, teachers are asked to submit once more.
    return post(`/${role}/my-leave-requests`, role === 'staff' ? build : await build(), {
      // Only a picture needs the long time that other forms get.
      timeout: attachment ? undefined : ENV.API_TIMEOUT,
    });
  },
  /** Servers know this address in the singular. */
  async withdraw(role: OwnLeaveRole, id: RecordId) {
    await enter(role);
    return remove(apiPath`/${role}/my-leave-request/${id}`);
  },
};
