import { isFoundBy } from '@/components/isFoundBy';
import type { RecordId } from '@/core/session/types';
import { compareDays } from '@/dates/calendar';
import { schoolDay } from '@/dates/moments';
import { readGuardianLeave } from '../leaveTypes';
import { countDays } from '../shared/countDays';
import { type LeaveAttachment, normalizeLeaveAttachments } from '../shared/leaveAttachments';

export type LeaveCode = 'sick' | 'casual' | 'emergency' | 'other';
export type GuardianLeaveType = 'Medical' | 'Personal' | 'Emergency' | 'Other';

type TypeLook = { labelKey: string; code: LeaveCode; file?: { titleKey: string; hintKey: string } };

const DOCUMENT = { titleKey: 'leaveRequest.attachment', hintKey: 'leaveRequest.attachmentOptionalHint' };
const CERTIFICATE = { titleKey: 'leaveRequest.medicalCertificate', hintKey: 'leaveRequest.medicalCertificateHint' };

/** What a guardian can ask for. `file` is how the form asks for one, where one may be of use. */
export const GUARDIAN_LEAVE_TYPES: Record<GuardianLeaveType, TypeLook> = {
  Medical: { labelKey: 'leaveRequest.medical', code: 'sick', file: CERTIFICATE },
  Personal: { labelKey: 'leaveRequest.personal', code: 'casual' },
  Emergency: { labelKey: 'leaveRequest.emergency', code: 'emergency', file: DOCUMENT },
  Other: { labelKey: 'leaveRequest.other', code: 'other', file: DOCUMENT },
};

/** A child's request as the screen shows it. */
export type GuardianLeaveRequest = {
  id: RecordId;
  studentId: RecordId;
  leaveType: GuardianLeaveType;
  /** The server's own name, of which there are more than types. */
  typeName: string;
  startDate: string;
  endDate: string;
  days: number;
  reason: string;
  /** "Pending", "Approved", "Rejected" or "Cancelled". */
  status: string;
  /** A day, or nothing. */
  submittedDate: string;
  remark: string;
  attachments?: LeaveAttachment[];
};

function typeOfName(name: string): GuardianLeaveType {
  if (name.includes('Sick')) return 'Medical';
  if (name.includes('Personal')) return 'Personal';
  return name.includes('Emergency') ? 'Emergency' : 'Other';
}

function codeOfName(name: string): LeaveCode {
  if (/sick|medical/i.test(name)) return 'sick';
  if (/casual|personal/i.test(name)) return 'casual';
  return /emergency/i.test(name) ? 'emergency' : 'other';
}

/** A request whose type was left alone keeps it, also where the app shows that type as another one. */
export const codeToSend = (type: GuardianLeaveType, edited?: GuardianLeaveRequest) =>
  edited?.leaveType === type ? codeOfName(edited.typeName) : GUARDIAN_LEAVE_TYPES[type].code;

/** Reads the requests of one child. */
export const toGuardianLeave =
  (studentId: RecordId) =>
  (sent: unknown): GuardianLeaveRequest => {
    const { leave_type: typeName, start_date: startDate, end_date: endDate, ...request } = readGuardianLeave(sent);
    const status = request.status || 'pending';
    return {
      id: request.id,
      studentId,
      leaveType: typeOfName(typeName),
      typeName,
      startDate,
      endDate,
      days: request.total_days || countDays(startDate, endDate) || 0,
      reason: request.reason,
      status: status.charAt(0).toUpperCase() + status.slice(1).toLowerCase(),
      submittedDate: schoolDay(request.created_at || request.submitted_date),
      remark: request.remark,
      attachments: normalizeLeaveAttachments(request),
    };
  };

/** Those of this status and type; without one, those of all. */
export const filterByCombined = (requests: GuardianLeaveRequest[], status?: string, leaveType?: GuardianLeaveType) =>
  requests.filter((one) => (!status || one.status === status) && (!leaveType || one.leaveType === leaveType));

export const filterBySearch = (requests: GuardianLeaveRequest[], query: string) =>
  requests.filter(({ reason, leaveType }) => isFoundBy(query, reason, leaveType));

const STATUS_ORDER = ['Pending', 'Approved', 'Rejected', 'Cancelled'];

type LeaveOrder = 'newest' | 'oldest' | 'status';
const ORDERS: Record<LeaveOrder, (a: GuardianLeaveRequest, b: GuardianLeaveRequest) => number> = {
  newest: (a, b) => compareDays(b.submittedDate, a.submittedDate),
  oldest: (a, b) => compareDays(a.submittedDate, b.submittedDate),
  status: (a, b) => STATUS_ORDER.indexOf(a.status) - STATUS_ORDER.indexOf(b.status),
};

/** Those that are equal in it stay in the server's order. */
export const sortRequests = (requests: GuardianLeaveRequest[], order: LeaveOrder) => [...requests].sort(ORDERS[order]);
