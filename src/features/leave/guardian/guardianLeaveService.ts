import { apiPath } from '@/core/http/apiPath';
import { ask, post, put, remove } from '@/core/http/ask';
import { toForm } from '@/core/http/toForm';
import { numberOf, record, requiredRows } from '@/core/reading/readers';
import type { RecordId } from '@/core/session/types';
import { appendFile } from '@/platform/formFile';
import type { PickedFile } from '@/platform/formFileTypes';
import { type LeaveCode, toGuardianLeave } from './guardianLeave';

type LeaveFields = { leave_type: LeaveCode; start_date: string; end_date: string; reason: string };
export type GuardianLeaveSubmission = LeaveFields & { attachment?: PickedFile };

async function bodyOf({ attachment, ...fields }: GuardianLeaveSubmission) {
  if (!attachment) return fields;
  const form = toForm(fields);
  const type = /\.png$/i.test(attachment.name) ? 'image/png' : 'image/jpeg';
  await appendFile(form, 'attachment', { ...attachment, type });
  return form;
}

const readStats = record({ leave_balance: record({ remaining: numberOf }) });

const pathOf = (studentId: RecordId) => apiPath`/guardian/students/${studentId}/leave-requests`;

/** A guardian asks for leave for the children. */
export const guardianLeaveService = {
  /** With a status, only those that stand so. */
  getLeaveRequests: (studentId: RecordId, status?: string) =>
    ask(pathOf(studentId), requiredRows(toGuardianLeave(studentId)), { params: { status } }),
  getBalance: (studentId: RecordId) => ask(`${pathOf(studentId)}/stats`, readStats),
  create: async (studentId: RecordId, submission: GuardianLeaveSubmission) =>
    post(pathOf(studentId), await bodyOf(submission)),
  /** The server takes no file for several children. */
  createForSeveral: (studentIds: RecordId[], fields: LeaveFields) =>
    post('/guardian/leave-requests/bulk', { student_ids: studentIds, ...fields }),
  change: async (studentId: RecordId, requestId: RecordId, submission: GuardianLeaveSubmission) =>
    put(pathOf(studentId) + apiPath`/${requestId}`, await bodyOf(submission)),
  cancel: (studentId: RecordId, requestId: RecordId) => remove(pathOf(studentId) + apiPath`/${requestId}`),
};
