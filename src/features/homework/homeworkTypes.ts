import { flagOf, idOf, numberOf, optional, record, rows, textOf, type ValueOf } from '@/core/reading/readers';
import type { RecordId } from '@/core/session/types';
import { type HomeworkAttachment, readAttachments } from './homeworkAttachments';
import type { HomeworkStatus, HomeworkType } from './homeworkRules';

/** What the cards and sheets of every role show. */
export type Homework = {
  id: RecordId;
  title?: string;
  description?: string;
  type?: HomeworkType;
  subject?: string;
  class?: string;
  class_id?: RecordId;
  grade?: string;
  /** Only families are told. */
  teacherName?: string;
  start_date?: string;
  end_date?: string;
  /** "HH:mm". */
  start_time?: string;
  end_time?: string;
  status: HomeworkStatus;
  attachments: HomeworkAttachment[];
  online_answer?: boolean;
  is_overdue?: boolean;
};

/** One homework as teachers and administrators see it. One that was set for several classes is listed once for each. */
export type HomeworkRecord = Homework & {
  /** What the school calls it. */
  homework_code?: string;
  subject_id?: RecordId;
  created_by?: string;
  assigned_date?: string;
  is_your_subject: boolean;
  submission_count?: number;
  total_students?: number;
  graded_count?: number;
  results_published?: boolean;
  instruction_media_type?: string;
};

/** The same as the server sends it. A time without a zone is UTC. */
const HOMEWORK_FIELDS = {
  id: idOf,
  homework_id: textOf,
  title: textOf,
  description: textOf,
  homework_type: textOf,
  subject: textOf,
  subject_id: idOf,
  class: textOf,
  class_id: idOf,
  grade: textOf,
  start_date_time: textOf,
  end_date_time: textOf,
  assigned_date: textOf,
  due_date: textOf,
  status: textOf,
  created_by: textOf,
  attachments: readAttachments,
  submitted_count: numberOf,
  total_students: numberOf,
  online_answer: flagOf,
  results_published: flagOf,
  is_overdue: flagOf,
  instruction_media_type: textOf,
  // Some entries of a list name these three in another way.
  type: textOf,
  start_date: textOf,
  end_date: textOf,
  start_time: textOf,
  end_time: textOf,
};
export const readHomeworkItem = record(HOMEWORK_FIELDS);
export type HomeworkApiItem = ValueOf<typeof readHomeworkItem>;

/** How one student did. */
const readResultRow = record({
  id: idOf,
  name: textOf,
  /** The roll number. */
  student_id: textOf,
  /** Only when the work has been marked. */
  grade: numberOf,
  status: textOf,
  feedback: textOf,
  submitted_at: textOf,
});
export type HomeworkResultRow = ValueOf<typeof readResultRow>;

export const readResultDetail = record({ ...HOMEWORK_FIELDS, students: rows(readResultRow) });
export type HomeworkResultDetail = ValueOf<typeof readResultDetail>;

/** One homework of one child. */
export type GuardianHomeworkRecord = Homework & {
  student_id: RecordId;
  /** There is one as soon as work was handed in. */
  submission?: { submitted_at: string };
  hasSubmission?: boolean;
  can_submit?: boolean;
  days_remaining?: number;
};

/** The same as the server sends it. Days and times are the school's own. */
export const readGuardianItem = record({
  id: idOf,
  title: textOf,
  description: textOf,
  subject: textOf,
  class: textOf,
  grade: textOf,
  start_date: textOf,
  end_date: textOf,
  start_time: textOf,
  end_time: textOf,
  type: textOf,
  status: textOf,
  attachments: readAttachments,
  online_answer: flagOf,
  is_overdue: flagOf,
  teacher_name: textOf,
  submission: optional(record({ submitted_at: textOf })),
  has_submission: flagOf,
  can_submit: flagOf,
  days_remaining: numberOf,
});
