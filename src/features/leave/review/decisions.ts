import Check from 'lucide-react-native/icons/check';
import X from 'lucide-react-native/icons/x';
import type { ThemeColors } from '@/theme';

/** What can become of a request, with the texts that tell of it. */
export const DECISIONS = {
  approve: {
    status: 'approved',
    label: 'Approve',
    Icon: Check,
    /** Sent where nobody is asked for one. */
    remarks: 'Leave request approved',
    successKey: 'teacher.leaveRequestApproved',
    failureKey: 'teacher.approvalFailed',
  },
  reject: {
    status: 'rejected',
    label: 'Reject',
    Icon: X,
    remarks: 'Leave request rejected',
    successKey: 'teacher.leaveRequestRejected',
    failureKey: 'teacher.rejectionFailed',
  },
} as const;

export type DecisionAction = keyof typeof DECISIONS;
/** `name`: whose request it is. */
export type Decision = { id: string; name: string; action: DecisionAction };

export const decisionColor = (action: DecisionAction, colors: ThemeColors) =>
  action === 'approve' ? '#10B981' : colors.announcementRed;
