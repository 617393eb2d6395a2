import { formatDisplayDateTime } from '@/dates/formatDisplayDateTime';
import { parseMoment } from '@/dates/moments';
import type { ReviewedRequest } from '../leaveTypes';
import { type LeaveAttachment, normalizeLeaveAttachments } from '../shared/leaveAttachments';

/**
 * A request as those who decide on it see it. Of an employee, `grade` is the department and `studentId` the own id. Its dates
 * are as the server writes them: a list holds thousands that nobody looks at, and phones are slow at writing them.
 */
export type LeaveReviewItem = {
  id: string;
  studentName: string;
  grade: string;
  studentId: string;
  reason: string;
  remark: string;
  startDate: string;
  endDate: string;
  duration: string;
  type: string;
  status: string;
  submittedBy: string;
  submittedDate: string;
  approvedBy: string;
  approvedDate: string;
  rejectedBy: string;
  rejectedDate: string;
  rejectionReason: string;
  avatar: string;
  attachments?: LeaveAttachment[];
};

function normalizeLeaveStatus(status: string) {
  const word = status.toLowerCase();
  return word === 'approved' || word === 'rejected' ? word : 'pending';
}

const TYPES = { sick: 'Sick', medical: 'Sick', casual: 'Casual', emergency: 'Emergency' };

function normalizeLeaveType(type: string) {
  const words = type.toLowerCase();
  return Object.entries(TYPES).find(([word]) => words.includes(word))?.[1] ?? 'Personal';
}

/** How the words of the server are shown. */
export type LeaveWording = Record<'type' | 'status' | 'date' | 'remark', (value: string) => string>;

export const COMMON_WORDING: LeaveWording = {
  type: normalizeLeaveType,
  status: normalizeLeaveStatus,
  remark: (text) => text,
  date: (text) => parseMoment(text)?.toLocaleDateString() ?? text.split('T')[0] ?? '',
};

/** Of the school's own staff the administrator sees what the server says, and the time of day as well. */
export const STAFF_WORDING: LeaveWording = {
  type: (text) => text,
  status: (text) => text,
  // It is always the same one, which the app sends by itself.
  remark: () => '',
  date: formatDisplayDateTime,
};

export function toLeaveReviewItem(record: ReviewedRequest, wording: LeaveWording): LeaveReviewItem {
  return {
    id: String(record.id),
    studentName: record.student_name || record.employee_name || record.teacher_name,
    grade: record.grade || record.department,
    studentId: record.student_id || record.employee_id || record.teacher_id,
    reason: record.reason,
    remark: wording.remark(record.remark),
    startDate: record.start_date,
    endDate: record.end_date,
    duration: record.duration,
    type: wording.type(record.type),
    status: wording.status(record.status),
    submittedBy: record.submitted_by,
    submittedDate: record.submitted_at || record.submitted_date,
    approvedBy: record.approved_by,
    approvedDate: record.approved_date,
    rejectedBy: record.rejected_by,
    rejectedDate: record.rejected_date,
    rejectionReason: record.rejection_reason,
    avatar: record.avatar,
    attachments: normalizeLeaveAttachments(record),
  };
}
