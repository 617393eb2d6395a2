import { apiPath } from '@/core/http/apiPath';
import { ask, post } from '@/core/http/ask';
import { deliver, factsOf } from '@/core/http/deliver';
import { fillGaps } from '@/core/http/fillGaps';
import { toForm } from '@/core/http/toForm';
import { flagOf, numberOf, optional, record, textOf, type ValueOf } from '@/core/reading/readers';
import type { RecordId } from '@/core/session/types';
import { appendFile } from '@/platform/formFile';
import type { PickedFile } from '@/platform/formFileTypes';
import { toGuardianHomework } from '../homeworkRecords';
import { homeworkRows } from '../homeworkReplies';
import type { GuardianHomeworkRecord } from '../homeworkTypes';

const readFields = record({
  homework: optional(
    record({
      homework_id: textOf,
      title: textOf,
      class: textOf,
      subject: textOf,
      type: textOf,
      start_date: textOf,
      end_date: textOf,
      total_marks: numberOf,
    }),
  ),
  student: optional(record({ name: textOf, roll_number: textOf })),
  submission: record({ status: textOf, collect_status: flagOf }),
  grade: record({ score: numberOf, remark: textOf }),
});

function readResult(sent: unknown) {
  const { homework, student, ...rest } = readFields(sent);
  if (!homework || !student) throw new Error('It is not complete');
  return { ...rest, homework, student };
}
export type GuardianHomeworkResultDetail = ValueOf<typeof readResult>;

/** The photos lie under it until they have arrived. */
export const submissionKey = (studentId: RecordId, homeworkId: RecordId) => `homework/${studentId}/${homeworkId}`;
export const deliveryOf = (submission: string) => `${submission}/submission`;

type KnownHomework = Pick<GuardianHomeworkRecord, 'id' | 'student_id'> & Partial<GuardianHomeworkRecord>;

type HomeworkSubmission = { homeworkId: RecordId; studentId: RecordId; attachments: PickedFile[] };

/** The homework of one child, as its guardians see it. */
export const guardianHomeworkService = {
  getHomeworkList: (studentId: RecordId): Promise<GuardianHomeworkRecord[]> =>
    ask(
      apiPath`/guardian/students/${studentId}/homework`,
      homeworkRows((sent) => toGuardianHomework(sent, studentId)),
      { params: { page: 1, limit: 20 }, none: [] },
    ),

  /** All that the server says of one homework. What it leaves out stays as it was known. */
  getHomeworkById: (known: KnownHomework): Promise<GuardianHomeworkRecord> =>
    ask(
      apiPath`/guardian/homework/${known.id}`,
      (sent) => fillGaps(toGuardianHomework(fillGaps(sent as object, known), known.student_id), known),
      { params: { student_id: known.student_id } },
    ),

  /** Photos take their time: somebody may leave meanwhile and come back. */
  async submitHomework({ homeworkId: id, studentId, attachments }: HomeworkSubmission) {
    const buildForm = async () => {
      const form = toForm({ student_id: studentId, type: 'images' });
      for (const file of attachments) await appendFile(form, 'files[]', file);
      return form;
    };
    const getTimes = async () => {
      const { submission } = await guardianHomeworkService.getHomeworkById({ id, student_id: studentId });
      return submission ? [submission.submitted_at] : [];
    };
    return deliver({
      key: deliveryOf(submissionKey(studentId, id)),
      content: attachments.map(factsOf),
      // Only its time tells new work from what had been handed in before, perhaps by the other parent just now.
      getKnown: getTimes,
      send: () => post(apiPath`/guardian/homework/${id}/submit`, buildForm),
      isDone: async (_files, known) => (await getTimes()).some((time) => !known?.includes(time)),
    });
  },

  getHomeworkResultDetail: (studentId: RecordId, homeworkId: RecordId) =>
    ask(apiPath`/guardian/homework/${homeworkId}/result`, readResult, { params: { student_id: studentId } }),
};
