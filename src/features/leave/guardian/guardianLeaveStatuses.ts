import Check from 'lucide-react-native/icons/check';
import Clock from 'lucide-react-native/icons/clock';
import X from 'lucide-react-native/icons/x';

/** The states that have a tab. A cancelled request is shown nowhere. */
export const GUARDIAN_LEAVE_STATUSES = {
  Pending: {
    color: '#F59E0B',
    Icon: Clock,
    labelKey: 'leaveRequest.pending',
    messageKey: 'leaveRequest.statusPending',
    emptyKey: 'leaveRequest.emptyPending',
  },
  Approved: {
    color: '#10B981',
    Icon: Check,
    labelKey: 'leaveRequest.approved',
    messageKey: 'leaveRequest.statusApproved',
    emptyKey: 'leaveRequest.emptyApproved',
  },
  Rejected: {
    color: '#EF4444',
    Icon: X,
    labelKey: 'leaveRequest.rejected',
    messageKey: 'leaveRequest.statusRejected',
    emptyKey: 'leaveRequest.emptyRejected',
  },
};

export type GuardianLeaveStatus = keyof typeof GUARDIAN_LEAVE_STATUSES;
