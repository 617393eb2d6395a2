import CircleCheck from 'lucide-react-native/icons/circle-check';
import CircleX from 'lucide-react-native/icons/circle-x';
import Hourglass from 'lucide-react-native/icons/hourglass';
import PartyPopper from 'lucide-react-native/icons/party-popper';
import type { IconDrawing } from '@/components/IconDrawing';

export type FeeTab = 'unpaid' | 'pending' | 'rejected' | 'paid';

type TabLook = {
  color: string;
  emptyKey: string;
  /** Above that text. */
  EmptyIcon: IconDrawing;
};

export const FEE_TABS: Record<FeeTab, TabLook> = {
  unpaid: { color: '#3498db', emptyKey: 'fees.noUnpaidInvoices', EmptyIcon: CircleCheck },
  pending: { color: '#F59E0B', emptyKey: 'fees.noPendingPayments', EmptyIcon: Hourglass },
  rejected: { color: '#EF4444', emptyKey: 'fees.noRejectedPayments', EmptyIcon: CircleX },
  paid: { color: '#10B981', emptyKey: 'fees.noPaidInvoices', EmptyIcon: PartyPopper },
};

export const TAB_NAMES = Object.keys(FEE_TABS) as FeeTab[];

export type PaymentTab = Exclude<FeeTab, 'unpaid'>;

/** Which payments stand under a tab, and the sign that they bear. */
export const TAB_PAYMENTS: Record<PaymentTab, { status: string; mark: string }> = {
  pending: { status: 'pending_verification', mark: '⏳' },
  rejected: { status: 'rejected', mark: '✗' },
  paid: { status: 'verified', mark: '✓' },
};
