import { isAxiosError } from 'axios';
import { ExplainedError } from '@/core/http/apiErrors';
import { apiPath } from '@/core/http/apiPath';
import { ask, post, remove } from '@/core/http/ask';
import { toForm } from '@/core/http/toForm';
import { requiredRows } from '@/core/reading/readers';
import type { ApiResponse, RecordId } from '@/core/session/types';
import { dayKey } from '@/dates/calendar';
import { appendFile } from '@/platform/formFile';
import { toHomeworkRecord } from '../homeworkRecords';
import { homeworkRows } from '../homeworkReplies';
import type { HomeworkStatus } from '../homeworkRules';
import { type HomeworkRecord, readHomeworkItem, readResultDetail } from '../homeworkTypes';
import { readCollectionStudent } from './collection/collectionMarks';

type HomeworkFilter = {
  status?: string;
  subject_id?: RecordId;
  class_id?: RecordId;
  page?: number;
  per_page?: number;
};

/** What a teacher has written of a new homework. */
export type HomeworkDraft = {
  title: string;
  description?: string;
  subject_id: RecordId;
  class_id: RecordId;
  /** Dates, as texts; the clock times are "HH:mm". */
  start_date: string;
  end_date: string;
  start_time: string;
  end_time: string;
  online_answer: boolean;
  attachments: { name: string; type: 'photo' | 'pdf'; uri: string }[];
};

/** As the teacher has chosen them, which is by the school's clocks: no zone goes along. */
function combineDateTime(date: string, time: string): string | undefined {
  const moment = new Date(date);
  if (!date || Number.isNaN(moment.getTime())) return undefined;
  const clockTime = /^\d{1,2}:\d\d$/.test(time.trim()) ? time.trim().padStart(5, '0') : '00:00';
  return `${dayKey(moment)}T${clockTime}:00`;
}

function mediaTypeOf({ type, name }: HomeworkDraft['attachments'][number]) {
  if (type === 'pdf') return 'application/pdf';
  return name.toLowerCase().endsWith('.png') ? 'image/png' : 'image/jpeg';
}

async function buildCreateForm(draft: HomeworkDraft): Promise<FormData> {
  const form = toForm({
    name: draft.title,
    description: (draft.description ?? '').trim(),
    class_id: draft.class_id,
    subject_id: draft.subject_id,
    online_answer: draft.online_answer === true,
    start_date_time: combineDateTime(draft.start_date, draft.start_time),
    end_date_time: combineDateTime(draft.end_date, draft.end_time),
  });
  for (const file of draft.attachments) {
    await appendFile(form, 'attachments[]', { uri: file.uri, name: file.name, type: mediaTypeOf(file) });
  }
  form.append('question[question_type]', draft.attachments[0]?.type === 'pdf' ? 'pdf' : 'images');
  return form;
}

/** What the server has against the first field that it refused. */
const firstFieldError = (errors: unknown): unknown =>
  errors && typeof errors === 'object' ? Object.values(errors).flat()[0] : undefined;

const ONE_OF_A_CLASS = { isRepeatable: true, waitsForRoom: true };

export const teacherHomeworkService = {
  getHomeworkList({ status = 'all', ...filter }: HomeworkFilter = {}): Promise<HomeworkRecord[]> {
    const { subject_id, class_id, page, per_page } = filter;
    const params = { status, subject_id: subject_id || undefined, class_id: class_id || undefined, page, per_page };
    const read = (sent: unknown) => toHomeworkRecord(readHomeworkItem(sent));
    return ask('/teacher/homework', homeworkRows(read), { params, none: [], isNoneAt404: true });
  },

  getHomeworkByStatus: (status: HomeworkStatus): Promise<HomeworkRecord[]> =>
    teacherHomeworkService.getHomeworkList({ status }),

  getHomeworkBySubject: (subjectId: RecordId, status: HomeworkStatus): Promise<HomeworkRecord[]> =>
    teacherHomeworkService.getHomeworkList({ subject_id: subjectId, status }),

  /** The message of a refused form is that of the first field that is wrong. */
  createHomework: (draft: HomeworkDraft) =>
    post('/teacher/homework', () => buildCreateForm(draft)).catch((error) => {
      const { errors, message } = (isAxiosError<ApiResponse>(error) && error.response?.data) || {};
      const reason = firstFieldError(errors);
      if (reason && !message) throw new ExplainedError(reason);
      throw Object.assign(error, { message: String(reason || message || error.message) });
    }),

  deleteHomework: (homeworkId: RecordId) => remove(apiPath`/teacher/homework/${homeworkId}/delete`),

  /** One homework with how each student did. */
  getHomeworkResultDetail: (homeworkId: RecordId) => ask(apiPath`/teacher/homework/${homeworkId}`, readResultDetail),

  /** A refusal names the students without a mark, as `missing_student_ids`. */
  publishHomeworkResults: (homeworkId: RecordId) =>
    post(apiPath`/teacher/homework/${homeworkId}/publish-results`, {}, { waitsForRoom: true }),

  collectStudentHomework: (homeworkId: RecordId, studentId: RecordId) =>
    post(apiPath`/teacher/homework/${homeworkId}/collect`, { student_id: studentId }, ONE_OF_A_CLASS),

  uncollectStudentHomework: (homeworkId: RecordId, studentId: RecordId) =>
    post(apiPath`/teacher/homework/${homeworkId}/uncollect`, { student_id: studentId }, ONE_OF_A_CLASS),

  /** The marks that the school has; those on the phone may be newer. */
  getHomeworkCollectionStatus: (homeworkId: RecordId) =>
    ask(apiPath`/teacher/homework/${homeworkId}/collection-status`, requiredRows(readCollectionStudent), { none: [] }),
};
