import type { FeeInvoice } from '@/features/fees/feeTypes';
import { calculateTotalUnpaid, formatDate, shownStatusOf, transformInvoice } from '@/features/fees/invoices';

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
  const totalAmount = calculateTotalUnpaid(unpaid.map(transformInvoice));
  const [first] = unpaid;
  if (!first?.due_date || totalAmount <= 0) return null;
  const openFees = unpaid.flatMap(({ fees }) => fees).filter(({ status }) => status === 'unpaid');
  return {
    totalAmount,
    dueDate: formatDate(first.due_date, first.due_date_raw),
    feeCount: openFees.length || unpaid.length,
    onlyInvoice: unpaid.length === 1 ? first : undefined,
  };
}
