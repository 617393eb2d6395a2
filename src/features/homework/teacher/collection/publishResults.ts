import { isAxiosError, isCancel } from 'axios';
import { ExplainedError, extractApiErrorMessage } from '@/core/http/apiErrors';
import { confirm } from '@/core/http/replies';
import type { RecordId } from '@/core/session/types';
import type { ClassStudent } from '@/features/classes/classTypes';
import { i18n } from '@/i18n/i18n';
import { teacherHomeworkService } from '../teacherHomeworkService';
import { type HomeworkCollectionDraft, markOf } from './collectionMarks';

const refusal = (message: string, missing: ClassStudent[]) =>
  new ExplainedError(`${message}\n\nMissing: ${missing.map(({ name }) => name).join(', ')}`);

/** Gives the students whose mark the server has not taken. */
async function sendMarks(homeworkId: RecordId, students: ClassStudent[], draft: HomeworkCollectionDraft) {
  const { collectStudentHomework, uncollectStudentHomework } = teacherHomeworkService;
  const sendMark = async (student: ClassStudent) => {
    const send = markOf(draft, student.id) === 'collected' ? collectStudentHomework : uncollectStudentHomework;
    try {
      await confirm(send(homeworkId, student.id));
      return [];
    } catch (error) {
      if (isCancel(error)) throw error;
      return [student];
    }
  };
  return (await Promise.all(students.map(sendMark))).flat();
}

/** Why the server keeps the results back, with the students that it has no mark of. */
function explainRefusal(error: unknown, students: ClassStudent[]) {
  const { message, missing_student_ids: missingIds } = (isAxiosError(error) && error.response?.data) || {};
  if (!Array.isArray(missingIds) || missingIds.length === 0) return new ExplainedError(extractApiErrorMessage(error));
  const reason = message || 'Collect or uncollect each student in this class before publishing results.';
  const missing = students.filter(({ id }) => missingIds.includes(id));
  if (missing.length > 0) return refusal(reason, missing);
  return new ExplainedError(`${reason}\n\nMissing student IDs: ${missingIds.join(', ')}`);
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
  const unsaved = await sendMarks(homeworkId, students, draft);
  if (unsaved.length > 0) throw refusal(i18n.t('homework.collection.saveError'), unsaved);
  try {
    const { message } = await confirm(teacherHomeworkService.publishHomeworkResults(homeworkId));
    return message || 'Results published successfully.';
  } catch (error) {
    throw isCancel(error) ? error : explainRefusal(error, students);
  }
}
