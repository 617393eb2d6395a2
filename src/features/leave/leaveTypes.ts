import { idOf, numberOf, record, textOf, type ValueOf } from '@/core/reading/readers';
import { schoolDay } from '@/dates/moments';
import { FILE_FIELDS } from './shared/leaveAttachments';

const readNumbers = record({ pending: numberOf, approved: numberOf, rejected: numberOf });
/** How many requests there are, as the server counts them. Some replies come without them. */
export const readCounts = (sent: unknown) => {
  const { pending = 0, approved = 0, rejected = 0 } = readNumbers(sent);
  return { pending, approved, rejected };
};
export type LeaveRequestCounts = ValueOf<typeof readCounts>;
export type LeaveStatus = keyof LeaveRequestCounts;

const REQUEST_FIELDS = {
  ...FILE_FIELDS,
  id: idOf,
  type: textOf,
  start_date: textOf,
  end_date: textOf,
  reason: textOf,
  status: textOf,
  submitted_date: textOf,
  remark: textOf,
  approved_by: textOf,
  approved_date: textOf,
  rejected_by: textOf,
  rejected_date: textOf,
  rejection_reason: textOf,
};

/** A request as it reaches those who decide on it. */
export const readReviewedRequest = record({
  ...REQUEST_FIELDS,
  /** In words, such as "3 days". */
  duration: textOf,
  submitted_by: textOf,
  submitted_at: textOf,
  /** A picture's address, or letters to show in its place. */
  avatar: textOf,
  // A student's request has the first three, an employee's some of the others.
  student_name: textOf,
  grade: textOf,
  student_id: textOf,
  department: textOf,
  employee_name: textOf,
  employee_id: textOf,
  teacher_name: textOf,
  teacher_id: textOf,
});
export type ReviewedRequest = ValueOf<typeof readReviewedRequest>;

/** One's own request: a teacher's or staff member's. */
export const readOwnLeave = record({
  ...REQUEST_FIELDS,
  days: numberOf,
  submitted_date: (sent) => schoolDay(textOf(sent)),
});
export type OwnLeaveRecord = ValueOf<typeof readOwnLeave>;

/** A child's request as its guardian gets it. */
export const readGuardianLeave = record({
  ...FILE_FIELDS,
  id: idOf,
  leave_type: textOf,
  start_date: textOf,
  end_date: textOf,
  reason: textOf,
  /** In any case of letters. */
  status: textOf,
  total_days: numberOf,
  created_at: textOf,
  submitted_date: textOf,
  remark: textOf,
});
export type GuardianLeaveRecord = ValueOf<typeof readGuardianLeave>;
