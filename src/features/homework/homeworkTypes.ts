import type { RecordId } from '@/core/session/types';
import type { HomeworkStatus, HomeworkType } from './homeworkRules';

export type HomeworkAttachment = { name: string; url: string; size?: number | string };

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
  is_your_subject: boolean;
  submission_count?: number;
  total_students?: number;
  graded_count?: number;
  results_published?: boolean;
  instruction_media_type?: string;
};

/** The same as the server sends it. A time without a zone is UTC. */
export type HomeworkApiItem = {
  id: RecordId;
  homework_id?: string;
  title?: string;
  description?: string | null;
  homework_type?: string | null;
  subject?: string;
  subject_id?: RecordId;
  class?: string;
  class_id?: RecordId;
  grade?: string;
  start_date_time?: string | null;
  end_date_time?: string | null;
  assigned_date?: string | null;
  due_date?: string | null;
  status?: string | null;
  created_by?: string | null;
  attachments?: unknown;
  submitted_count?: number | null;
  total_students?: number | null;
  online_answer?: boolean;
  results_published?: boolean;
  is_overdue?: boolean;
  instruction_media_type?: string;
};

/** How one student did. */
export type HomeworkResultRow = {
  id: RecordId;
  name?: string;
  /** The roll number. */
  student_id?: string;
  /** A number when the work has been marked. */
  grade?: unknown;
  status?: string;
  feedback?: string;
  submitted_at?: string;
  avatar?: string;
};

export type HomeworkResultDetail = HomeworkApiItem & { students?: HomeworkResultRow[] };

/** One homework of one child. */
export type GuardianHomeworkRecord = Homework & {
  student_id: RecordId;
  /** There is one as soon as work was handed in. */
  submission?: object;
  hasSubmission?: boolean;
  can_submit?: boolean;
  days_remaining?: number;
};

/** The same as the server sends it. Days and times are the school's own. */
export type GuardianHomeworkApiItem = Pick<
  Homework,
  'id' | 'title' | 'description' | 'subject' | 'class' | 'grade' | 'start_date' | 'end_date' | 'start_time' | 'end_time'
> & {
  type?: string | null;
  status?: string | null;
  attachments?: unknown;
  online_answer?: unknown;
  is_overdue?: unknown;
  teacher_name?: string;
  submission?: object | null;
  has_submission?: unknown;
  can_submit?: unknown;
  days_remaining?: number | null;
};
