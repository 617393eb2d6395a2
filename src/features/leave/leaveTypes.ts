import type { RecordId } from '@/core/session/types';

/** How many requests there are, as the server counts them. */
export type LeaveRequestCounts = { pending: number; approved: number; rejected: number };
export type LeaveStatus = keyof LeaveRequestCounts;

/** A file as the server sends it. `url` is often only a path in the school's storage. */
export type LeaveAttachment = { id?: RecordId | null; url: string; name?: string | null };

/** Some requests come with a list of files, others with a single one, as a record or only as its path. */
export type AttachmentFields = {
  attachment?: string | { id?: RecordId | null; url?: string | null; name?: string | null } | null;
  attachments?: ({ id?: RecordId | null; url?: string | null; name?: string | null } | null)[] | null;
};

type DecisionFields = {
  remark?: string | null;
  approved_by?: string | null;
  approved_date?: string | null;
  rejected_by?: string | null;
  rejected_date?: string | null;
  rejection_reason?: string | null;
};

type RequestFields = AttachmentFields &
  DecisionFields & {
    id: RecordId;
    start_date: string;
    end_date: string;
    reason: string;
    status: string;
    submitted_date?: string | null;
  };

type ReviewedFields = RequestFields & {
  type: string;
  /** In words, such as "3 days". */
  duration: string;
  submitted_by: string;
  /** A picture's address, or letters to show in its place. */
  avatar: string;
};

/** A student's request as it reaches those who decide on it. */
export type StudentLeaveRequest = ReviewedFields & {
  student_name: string;
  grade: string;
  student_id: string;
  submitted_at?: string | null;
};

/** A teacher's or staff member's request as it reaches those who decide on it. */
export type EmployeeLeaveRequest = ReviewedFields & {
  department: string;
  employee_name?: string;
  teacher_name?: string;
  employee_id?: string;
  teacher_id?: string;
};

/** One's own request: a teacher's or staff member's. */
export type OwnLeaveRecord = RequestFields & { type: string; days: number };

/** A child's request as its guardian gets it. */
export type GuardianLeaveRecord = {
  id: RecordId;
  leave_type: string | { name?: string };
  start_date: string;
  end_date: string;
  reason: string;
  /** In any case of letters. */
  status: string;
  total_days: number;
  created_at?: string | null;
  submitted_date?: string | null;
  remark?: string | null;
  attachment?: string | null;
};
