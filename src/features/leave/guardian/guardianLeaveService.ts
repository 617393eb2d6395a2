import { apiPath, client } from '@/core/http/client';
import type { ApiResponse, RecordId } from '@/core/session/types';
import { appendFile } from '@/platform/formFile';
import type { PickedFile } from '@/platform/formFileTypes';
import type { GuardianLeaveRecord } from '../leaveTypes';
import type { LeaveCode } from './guardianLeave';

type LeaveFields = { leave_type: LeaveCode; start_date: string; end_date: string; reason: string };
export type GuardianLeaveSubmission = LeaveFields & { attachment?: PickedFile };
export type StudentLeaveBalance = { remaining?: number | null };
type BulkReply = { failed?: unknown[]; summary?: { successful?: number; failed?: number } };

async function bodyOf({ attachment, ...fields }: GuardianLeaveSubmission) {
  if (!attachment) return fields;
  const form = new FormData();
  for (const name of ['leave_type', 'start_date', 'end_date', 'reason'] as const) form.append(name, fields[name]);
  const type = /\.png$/i.test(attachment.name) ? 'image/png' : 'image/jpeg';
  await appendFile(form, 'attachment', { ...attachment, type });
  return form;
}

/** A guardian asks for leave for the children. */
export const guardianLeaveService = {
  async getLeaveRequests(studentId: RecordId): Promise<ApiResponse<GuardianLeaveRecord[]>> {
    const { data } = await client.get(apiPath`/guardian/students/${studentId}/leave-requests`);
    return data;
  },
  async getLeaveStats(studentId: RecordId): Promise<ApiResponse<{ leave_balance?: StudentLeaveBalance }>> {
    const { data } = await client.get(apiPath`/guardian/students/${studentId}/leave-requests/stats`);
    return data;
  },
  async createLeaveRequest(studentId: RecordId, submission: GuardianLeaveSubmission): Promise<ApiResponse> {
    const path = apiPath`/guardian/students/${studentId}/leave-requests`;
    const { data } = await client.post(path, await bodyOf(submission));
    return data;
  },
  /** The server takes no file for several children. */
  async createBulkLeaveRequests(studentIds: RecordId[], fields: LeaveFields): Promise<ApiResponse<BulkReply>> {
    const { data } = await client.post('/guardian/leave-requests/bulk', { student_ids: studentIds, ...fields });
    return data;
  },
  async updateLeaveRequest(
    studentId: RecordId,
    requestId: RecordId,
    submission: GuardianLeaveSubmission,
  ): Promise<ApiResponse<GuardianLeaveRecord>> {
    const path = apiPath`/guardian/students/${studentId}/leave-requests/${requestId}`;
    const { data } = await client.put(path, await bodyOf(submission));
    return data;
  },
  async deleteLeaveRequest(studentId: RecordId, requestId: RecordId): Promise<ApiResponse> {
    const { data } = await client.delete(apiPath`/guardian/students/${studentId}/leave-requests/${requestId}`);
    return data;
  },
};
