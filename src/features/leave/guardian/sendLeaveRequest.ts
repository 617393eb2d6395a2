import { ExplainedError } from '@/core/http/apiErrors';
import { deliver, factsOf } from '@/core/http/deliver';
import { idOf, numberOf, record, rows } from '@/core/reading/readers';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import { isSameLeave } from '../shared/isSameLeave';
import { codeToSend, type GuardianLeaveRequest, toGuardianLeave } from './guardianLeave';
import { guardianLeaveService } from './guardianLeaveService';
import type { GuardianLeaveForm } from './leaveForm';

const readResult = record({
  failed: rows(record({ student_id: idOf })),
  summary: record({ successful: numberOf, failed: numberOf }),
});

/** What to tell the guardian, the changed request if the school has sent it back, and for whom the school has made none. */
type Outcome = { title: string; message: string; changed?: GuardianLeaveRequest; failedIds?: RecordId[] };

/**
 * For drafts and deliveries, by the child on the screen: whoever sends the form again may tick other children. A changed
 * request takes its place in the list, which need not load again.
 */
export const requestKey = (edited?: GuardianLeaveRequest, childId?: RecordId) =>
  edited ? `changed leave/${edited.id}/${edited.studentId}` : `leave/guardian/${childId}`;

/** Changes a request, or makes one for each of the children. Fails when the school has taken none. */
export async function sendLeaveRequest(
  key: string,
  form: GuardianLeaveForm,
  children: RecordId[],
  edited: GuardianLeaveRequest | undefined,
  /** What the school has of them already, where that is known. */
  listed?: GuardianLeaveRequest[],
): Promise<Outcome> {
  const { attachment, ...fields } = { ...form, leave_type: codeToSend(form.leave_type, edited) };
  const [child = ''] = children;
  // The school may take the leave of one child and refuse another's: only what it lacks goes out again.
  let missing = children;
  const getLists = () => Promise.all(children.map((id) => guardianLeaveService.getLeaveRequests(id)));
  /** A changed request keeps its id. */
  const versionOf = ({ id, startDate, endDate, reason }: GuardianLeaveRequest) =>
    edited ? [id, startDate, endDate, reason].join('/') : String(id);
  const { data } = await deliver({
    key,
    content: { ...fields, children, file: attachment && factsOf(attachment) },
    isSingle: !!edited,
    getKnown: async () => (listed ?? (await getLists()).flat()).map(versionOf),
    send() {
      if (edited) return guardianLeaveService.change(child, edited.id, { ...fields, attachment });
      if (missing.length > 1) return guardianLeaveService.createForSeveral(missing, fields);
      return guardianLeaveService.create(missing[0] ?? child, { ...fields, attachment });
    },
    async isDone(sent, known) {
      const lists = await getLists();
      const findLacking = (wanted: typeof fields) => {
        const isWanted = (one: GuardianLeaveRequest) =>
          (!edited || isSameId(one.id, edited.id)) &&
          !known?.includes(versionOf(one)) &&
          isSameLeave({ status: one.status, start_date: one.startDate, end_date: one.endDate }, wanted);
        return children.filter((_child, index) => !lists[index]?.some(isWanted));
      };
      // Other days may have been chosen since.
      missing = findLacking(fields);
      return findLacking(sent).length === 0;
    },
  });
  if (edited) {
    const answered = toGuardianLeave(child)(data);
    // Some schools only confirm it.
    const changed = answered.id && answered.startDate ? answered : undefined;
    return { title: 'Success', message: 'Leave request updated successfully', changed };
  }
  if (children.length === 1) return { title: 'Success', message: 'Leave request submitted successfully' };
  const { failed, summary } = readResult(data);
  const { successful = children.length - failed.length, failed: unasked = failed.length } = summary;
  if (successful === 0) throw new ExplainedError();
  if (unasked === 0) return { title: 'Success', message: `Leave requests created for all ${successful} students` };
  const failedIds = children.filter((id) => failed.some((one) => isSameId(one.student_id, id)));
  return { title: 'Partial Success', message: `Created: ${successful}\nFailed: ${unasked}`, failedIds };
}
