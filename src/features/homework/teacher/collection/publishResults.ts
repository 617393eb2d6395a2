import { isAxiosError, isCancel } from 'axios';
import { ExplainedError, isSilent } from '@/core/http/apiErrors';
import { deliver } from '@/core/http/deliver';
import { fewAtOnce } from '@/core/http/fewAtOnce';
import { look } from '@/core/http/look';
import { isList } from '@/core/reading/listOf';
import { record, textOf } from '@/core/reading/readers';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import type { ClassStudent } from '@/features/classes/classTypes';
import { i18n } from '@/i18n/i18n';
import { toHomeworkRecord } from '../../homeworkRecords';
import { teacherHomeworkService } from '../teacherHomeworkService';
import { type HomeworkCollectionDraft, markOf } from './collectionMarks';

/** The marks lie under it, and go out under it. */
export const collectionKey = (homeworkId: RecordId | undefined) => `homework/collected/${homeworkId}`;

const refusal = (message: string, missing: ClassStudent[]) =>
  new ExplainedError(`${message}\n\nMissing: ${missing.map(({ name }) => name).join(', ')}`);

/**
 * Fails unless the server has taken all of them. Homework for several classes is published as one, so the draft's marks of
 * the other classes go out too.
 */
async function sendMarks(homeworkId: RecordId, students: ClassStudent[], draft: HomeworkCollectionDraft) {
  const { collectStudentHomework, uncollectStudentHomework } = teacherHomeworkService;
  const failures: { student?: ClassStudent; error: unknown }[] = [];
  const sendMark = async ({ id, student }: { id: RecordId; student?: ClassStudent }) => {
    const send = markOf(draft, id) === 'collected' ? collectStudentHomework : uncollectStudentHomework;
    try {
      await send(homeworkId, id);
    } catch (error) {
      if (isCancel(error)) throw error;
      // Who has left another class since is refused there: that must not hold the results back.
      if (student || isSilent(error)) failures.push({ student, error });
    }
  };
  const otherIds = Object.keys(draft).filter((id) => !students.some((student) => isSameId(student.id, id)));
  const marked = [...students.map((student) => ({ id: student.id, student })), ...otherIds.map((id) => ({ id }))];
  // Where one has waited in vain, the others would too, each as long.
  await fewAtOnce(marked, sendMark, () => !failures.some(({ error }) => isSilent(error)));
  if (failures.length === 0) return;
  // In words, since there is nothing to look for at the school: the results are not published.
  if (failures.every(({ error }) => isSilent(error))) throw new ExplainedError(i18n.t('common.mayHaveArrived'));
  throw refusal(
    i18n.t('homework.collection.saveError'),
    students.filter((one) => failures.some(({ student }) => student === one)),
  );
}

const readRefusal = record({
  message: textOf,
  missing_student_ids: (sent) => (isList(sent) ? Object.values(sent) : []),
});

/** Why the server keeps the results back, with the students that it has no mark of. */
function explainRefusal(error: unknown, students: ClassStudent[]) {
  const { message, missing_student_ids: missingIds } = readRefusal(isAxiosError(error) && error.response?.data);
  if (missingIds.length === 0) return error;
  const reason = message || 'Collect or uncollect each student in this class before publishing results.';
  const missing = students.filter(({ id }) => missingIds.some((missingId) => isSameId(missingId, id)));
  if (missing.length > 0) return refusal(reason, missing);
  return new ExplainedError(`${reason}\n\nMissing student IDs: ${missingIds.join(', ')}`);
}

async function arePublished(homeworkId: RecordId) {
  const homework = toHomeworkRecord(await teacherHomeworkService.getHomeworkResultDetail(homeworkId));
  return homework.results_published || homework.status === 'results';
}

/**
 * Publishes only once the server has everybody's mark: else it would take an earlier one for this. Gives what the server
 * says, and fails with words for the user.
 */
export async function publishResults(
  homeworkId: RecordId,
  students: ClassStudent[],
  draft: HomeworkCollectionDraft,
): Promise<string> {
  const undecided = students.filter(({ id }) => !markOf(draft, id));
  if (undecided.length > 0) {
    throw refusal('Please collect or uncollect every student before publishing results.', undecided);
  }
  const { message } = await deliver({
    key: collectionKey(homeworkId),
    isSingle: true,
    content: Object.keys(draft)
      .filter((id) => markOf(draft, id) === 'collected')
      .sort(),
    async send() {
      // By a colleague, or from another phone: these marks would change what the children have seen.
      if (await look(arePublished(homeworkId))) {
        throw new ExplainedError(i18n.t('homework.collection.alreadyPublished'));
      }
      await sendMarks(homeworkId, students, draft);
      return teacherHomeworkService.publishHomeworkResults(homeworkId).catch((error) => {
        throw explainRefusal(error, students);
      });
    },
    isDone: () => arePublished(homeworkId),
  });
  return message || 'Results published successfully.';
}
