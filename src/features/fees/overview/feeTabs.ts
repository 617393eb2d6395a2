import type { FeePayment } from '../feeTypes';
import { type FeeInvoiceView, unpaidOf } from '../invoices';

export type FeeTab = 'unpaid' | 'pending' | 'rejected' | 'paid';

type TabLook = {
  color: string;
  emptyKey: string;
  /** Above that text. */
  emptySign: string;
};

export const FEE_TABS: Record<FeeTab, TabLook> = {
  unpaid: { color: '#3498db', emptyKey: 'fees.noUnpaidInvoices', emptySign: '✅' },
  pending: { color: '#F59E0B', emptyKey: 'fees.noPendingPayments', emptySign: '⏳' },
  rejected: { color: '#EF4444', emptyKey: 'fees.noRejectedPayments', emptySign: '❌' },
  paid: { color: '#10B981', emptyKey: 'fees.noPaidInvoices', emptySign: '🎉' },
};

export const TAB_NAMES = Object.keys(FEE_TABS) as FeeTab[];

export type HistoryTab = Exclude<FeeTab, 'unpaid'>;

/** Which payments stand under a tab, and the sign that they bear. */
export const TAB_PAYMENTS: Record<HistoryTab, { status: string; mark: string }> = {
  pending: { status: 'pending_verification', mark: '⏳' },
  rejected: { status: 'rejected', mark: '✗' },
  paid: { status: 'verified', mark: '✓' },
};

export const paymentsUnder = (tab: HistoryTab, payments: FeePayment[]) =>
  payments.filter(({ status }) => status === TAB_PAYMENTS[tab].status);

export const calculateTabCounts = (invoices: FeeInvoiceView[], payments: FeePayment[]): Record<FeeTab, number> => ({
  unpaid: unpaidOf(invoices).length,
  pending: paymentsUnder('pending', payments).length,
  rejected: paymentsUnder('rejected', payments).length,
  paid: paymentsUnder('paid', payments).length,
});
