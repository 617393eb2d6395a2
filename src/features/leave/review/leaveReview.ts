import { textOf } from '@/core/http/replies';
import type { EmployeeLeaveRequest, LeaveAttachment, StudentLeaveRequest } from '../leaveTypes';
import { normalizeLeaveAttachments } from '../shared/leaveAttachments';

/** A request as those who decide on it see it. Of an employee, `grade` is the department and `studentId` the own id. */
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

function normalizeLeaveStatus(status: unknown) {
  const word = textOf(status).toLowerCase();
  return word === 'approved' || word === 'rejected' ? word : 'pending';
}

const TYPES = { sick: 'Sick', medical: 'Sick', casual: 'Casual', emergency: 'Emergency' };

function normalizeLeaveType(type: unknown) {
  const words = textOf(type).toLowerCase();
  return Object.entries(TYPES).find(([word]) => words.includes(word))?.[1] ?? 'Personal';
}

const writeDate = (value: unknown, write: (date: Date, text: string) => string) => {
  const text = textOf(value);
  const date = new Date(text);
  return Number.isNaN(date.getTime()) ? (text.split('T')[0] ?? '') : write(date, text);
};

/** How the words of the server are shown. */
export type LeaveWording = Record<'type' | 'status' | 'date' | 'remark', (value: unknown) => string>;

export const COMMON_WORDING: LeaveWording = {
  type: normalizeLeaveType,
  status: normalizeLeaveStatus,
  remark: textOf,
  date: (value) => writeDate(value, (date) => date.toLocaleDateString()),
};

/** Of the school's own staff the administrator sees what the server says, and the time of day as well. */
export const STAFF_WORDING: LeaveWording = {
  type: textOf,
  status: textOf,
  // It is always the same one, which the app sends by itself.
  remark: () => '',
  date: (value) =>
    writeDate(value, (date, text) =>
      text.includes('T')
        ? date.toLocaleString(undefined, {
            year: 'numeric',
            month: 'short',
            day: 'numeric',
            hour: '2-digit',
            minute: '2-digit',
          })
        : date.toLocaleDateString(),
    ),
};

export function toLeaveReviewItem(
  record: Partial<StudentLeaveRequest & EmployeeLeaveRequest>,
  wording: LeaveWording,
): LeaveReviewItem {
  return {
    id: textOf(record.id),
    studentName: textOf(record.student_name || record.employee_name || record.teacher_name),
    grade: textOf(record.grade || record.department),
    studentId: textOf(record.student_id || record.employee_id || record.teacher_id),
    reason: textOf(record.reason),
    remark: wording.remark(record.remark),
    startDate: textOf(record.start_date),
    endDate: textOf(record.end_date),
    duration: textOf(record.duration),
    type: wording.type(record.type),
    status: wording.status(record.status),
    submittedBy: textOf(record.submitted_by),
    submittedDate: wording.date(record.submitted_at || record.submitted_date),
    approvedBy: textOf(record.approved_by),
    approvedDate: wording.date(record.approved_date),
    rejectedBy: textOf(record.rejected_by),
    rejectedDate: wording.date(record.rejected_date),
    rejectionReason: textOf(record.rejection_reason),
    avatar: textOf(record.avatar),
    attachments: normalizeLeaveAttachments(record),
  };
}
