import type { RecordId } from '@/core/session/types';
import type { ExamStatus } from '../examTypes';

type Named = string | { name?: string } | null;

/** A child's exam as it stands in the list. */
export type GuardianExam = {
  id: RecordId;
  title?: string;
  subject?: Named;
  type?: string;
  date?: string;
  start_time?: string;
  end_time?: string;
  room?: Named;
  status: ExamStatus;
  total_marks?: number | string | null;
  obtained_marks?: number | string | null;
  grade?: string;
  rank?: number;
  is_auto_graded?: boolean | number | null;
};

export type GuardianExamSubject = {
  id: RecordId;
  name?: string;
  date?: string;
  start_time?: string;
  end_time?: string;
  room?: Named;
  total_marks?: number | string | null;
  score?: number | string | null;
};

export type GuardianExamDetail = {
  exam_type: string;
  is_auto_graded: boolean;
  subjects: GuardianExamSubject[];
};
