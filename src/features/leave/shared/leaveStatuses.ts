import Check from 'lucide-react-native/icons/check';
import Clock from 'lucide-react-native/icons/clock';
import X from 'lucide-react-native/icons/x';
import type { MarkKind } from '@/components/markKind';
import type { ThemeColors } from '@/theme';
import type { LeaveStatus } from '../leaveTypes';

export const LEAVE_STATUSES: MarkKind<LeaveStatus>[] = [
  { name: 'pending', labelKey: 'leave.pending', color: 'statsPendingText', Icon: Clock },
  { name: 'approved', labelKey: 'leave.approved', color: 'success', Icon: Check },
  { name: 'rejected', labelKey: 'leave.rejected', color: 'error', Icon: X },
];

/** How a request stands, in the server's word: "Pending". */
export const statusPillOf = (status: string, colors: ThemeColors) => ({
  label: status.charAt(0).toUpperCase() + status.slice(1),
  color: colors[LEAVE_STATUSES.find(({ name }) => name === status)?.color ?? 'textSecondary'],
});
