import { apiPath, client } from '@/core/http/client';
import { postForm } from '@/core/http/postForm';
import { confirm, dataOf } from '@/core/http/replies';
import type { RecordId } from '@/core/session/types';
import { appendFile } from '@/platform/formFile';
import type { PickedFile } from '@/platform/formFileTypes';
import { fillGaps, toGuardianHomework } from '../homeworkRecords';
import { listedHomework } from '../homeworkReplies';
import type { GuardianHomeworkApiItem, GuardianHomeworkRecord } from '../homeworkTypes';

export type GuardianHomeworkResultDetail = {
  homework: {
    homework_id?: string;
    title?: string;
    class?: string;
    subject?: string;
    type?: string;
    start_date?: string;
    end_date?: string;
    total_marks?: number;
  };
  student: { name?: string; roll_number?: string };
  submission?: { status?: string; collect_status?: unknown } | null;
  grade?: { score?: number | null; remark?: string } | null;
};

type KnownHomework = Pick<GuardianHomeworkRecord, 'id' | 'student_id'> & Partial<GuardianHomeworkRecord>;

type HomeworkSubmissionRequest = { homeworkId: RecordId; studentId: RecordId; attachments: PickedFile[] };

/** The homework of one child, as its guardians see it. */
export const guardianHomeworkService = {
  async getHomeworkList(studentId: RecordId): Promise<GuardianHomeworkRecord[]> {
    const params = { page: 1, limit: 20 };
    const { data } = await client.get(apiPath`/guardian/students/${studentId}/homework`, { params });
    return listedHomework<GuardianHomeworkApiItem>(data).map((item) => toGuardianHomework(item, studentId));
  },

  /** All that the server says of one homework. What it leaves out stays as it was known. */
  async getHomeworkById(known: KnownHomework): Promise<GuardianHomeworkRecord> {
    const params = { student_id: known.student_id };
    const { data } = await client.get(apiPath`/guardian/homework/${known.id}`, { params });
    const item = await dataOf<GuardianHomeworkApiItem>(data);
    const record = toGuardianHomework(
      { ...item, status: item.status ?? known.status, type: item.type ?? known.type },
      known.student_id,
    );
    return fillGaps(record, known);
  },

  async submitHomework({ homeworkId, studentId, attachments }: HomeworkSubmissionRequest): Promise<void> {
    const buildForm = async () => {
      const form = new FormData();
      form.append('student_id', String(studentId));
      form.append('type', 'images');
      for (const file of attachments) await appendFile(form, 'files[]', file);
      return form;
    };
    await confirm(await postForm(apiPath`/guardian/homework/${homeworkId}/submit`, buildForm));
  },

  async getHomeworkResultDetail(studentId: RecordId, homeworkId: RecordId): Promise<GuardianHomeworkResultDetail> {
    const params = { student_id: studentId };
    const { data } = await client.get(apiPath`/guardian/homework/${homeworkId}/result`, { params });
    const result = await dataOf<GuardianHomeworkResultDetail>(data);
    if (!result.homework || !result.student) throw new Error('The result is not complete');
    return result;
  },
};
