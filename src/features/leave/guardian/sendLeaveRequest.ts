import { ExplainedError } from '@/core/http/apiErrors';
import { confirm } from '@/core/http/replies';
import type { RecordId } from '@/core/session/types';
import { codeToSend, type GuardianLeaveRequest, transformLeaveRequest } from './guardianLeave';
import { type GuardianLeaveSubmission, guardianLeaveService } from './guardianLeaveService';
import type { GuardianLeaveForm } from './leaveForm';

/** What to tell the guardian, and the changed request if the school has sent it back. */
type Outcome = { title: string; message: string; changed?: GuardianLeaveRequest };

const succeed = (message: string): Outcome => ({ title: 'Success', message });

async function changeRequest({ studentId, id }: GuardianLeaveRequest, submission: GuardianLeaveSubmission) {
  const reply = await guardianLeaveService.updateLeaveRequest(studentId, id, submission);
  await confirm(reply);
  const changed = reply.data?.id ? transformLeaveRequest(reply.data, studentId) : undefined;
  return { ...succeed('Leave request updated successfully'), changed };
}

async function askForSeveral(studentIds: RecordId[], submission: GuardianLeaveSubmission) {
  const { attachment: _unsent, ...fields } = submission;
  const { data } = await confirm(guardianLeaveService.createBulkLeaveRequests(studentIds, fields));
  const unasked = Object.keys(data?.failed ?? []).length;
  const { successful = studentIds.length - unasked, failed = unasked } = data?.summary ?? {};
  if (Number(successful) === 0) throw new ExplainedError();
  if (unasked === 0) return succeed(`Leave requests created for all ${successful} students`);
  return { title: 'Partial Success', message: `Created: ${successful}\nFailed: ${failed}` };
}

/** Changes a request, or makes one for each of the children. Fails when the school has taken none. */
export async function sendLeaveRequest(
  form: GuardianLeaveForm,
  studentIds: RecordId[],
  edited?: GuardianLeaveRequest,
): Promise<Outcome> {
  const submission = { ...form, leave_type: codeToSend(form.leave_type, edited) };
  if (edited) return changeRequest(edited, submission);
  const [studentId = '', ...others] = studentIds;
  if (others.length > 0) return askForSeveral(studentIds, submission);
  await confirm(guardianLeaveService.createLeaveRequest(studentId, submission));
  return succeed('Leave request submitted successfully');
}
