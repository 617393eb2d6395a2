import type { FeeInvoice } from '@/features/fees/feeTypes';
import { calculateTotalUnpaid, getNextDueDate, shownStatusOf, transformInvoice } from '@/features/fees/invoices';

export type FeeReminder = {
  totalAmount: number;
  dueDate: string;
  feeCount: number;
  /** Can be paid at once, where nothing else is open. */
  onlyInvoice?: FeeInvoice;
};

/** What is to be paid; nothing where all is settled. */
export function readFeeReminder(invoices: FeeInvoice[]): FeeReminder | null {
  const unpaid = invoices.filter((invoice) => shownStatusOf(invoice) === 'Unpaid');
  const views = unpaid.map(transformInvoice);
  const totalAmount = calculateTotalUnpaid(views);
  const dueDate = getNextDueDate(views);
  if (!dueDate || totalAmount <= 0) return null;
  const openFees = unpaid.flatMap(({ fees }) => fees).filter(({ status }) => status === 'unpaid');
  return {
    totalAmount,
    dueDate,
    feeCount: openFees.length || unpaid.length,
    onlyInvoice: unpaid.length === 1 ? unpaid[0] : undefined,
  };
}
