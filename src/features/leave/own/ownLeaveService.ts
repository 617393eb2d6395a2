import { ensureContextMatchesSessionRole } from '@/core/account/contexts';
import { apiPath, client } from '@/core/http/client';
import type { ApiResponse, RecordId } from '@/core/session/types';
import { appendFile } from '@/platform/formFile';
import type { LeaveRequestCounts, OwnLeaveRecord } from '../leaveTypes';
import type { OwnLeaveApplication } from './ownLeaveTypes';

export type OwnLeaveRole = 'teacher' | 'staff';

type OwnLeaveReply = { requests?: (OwnLeaveRecord | null)[]; counts?: LeaveRequestCounts };

/** Office staff with several memberships may be active under another one. */
const enter = async (role: OwnLeaveRole) => {
  if (role === 'staff') await ensureContextMatchesSessionRole(role);
};

const FILE_FIELDS = { teacher: 'attachments', staff: 'attachment' };

/** The leave of the signed-in teacher or member of the office staff. */
export const ownLeaveService = {
  async getRequests(role: OwnLeaveRole): Promise<ApiResponse<OwnLeaveReply>> {
    await enter(role);
    const { data } = await client.get(`/${role}/my-leave-requests`, { params: { page: 1, per_page: 10 } });
    return data;
  },
  async getRequest(role: OwnLeaveRole, id: RecordId): Promise<ApiResponse<OwnLeaveRecord>> {
    await enter(role);
    const { data } = await client.get(apiPath`/${role}/my-leave-requests/${id}`);
    return data;
  },
  async apply(role: OwnLeaveRole, { attachment, ...texts }: OwnLeaveApplication): Promise<ApiResponse> {
    await enter(role);
    const form = new FormData();
    for (const field of ['type', 'start_date', 'end_date', 'reason'] as const) form.append(field, texts[field]);
    if (attachment) await appendFile(form, FILE_FIELDS[role], attachment);
    const { data } = await client.post(`/${role}/my-leave-requests`, form);
    return data;
  },
  /** Servers know this address in the singular. */
  async withdraw(role: OwnLeaveRole, id: RecordId): Promise<ApiResponse> {
    await enter(role);
    const { data } = await client.delete(apiPath`/${role}/my-leave-request/${id}`);
    return data;
  },
};
