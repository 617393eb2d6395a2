import { compareDays, dayKey } from '@/dates/calendar';
import { parseMoment } from '@/dates/moments';
import { ENGLISH_MONTHS, formatDateMedium } from '@/dates/writtenDates';
import type { FeeInvoice, InvoiceFee } from './feeTypes';

type ShownStatus = 'Unpaid' | 'Pending' | 'Paid';

/** An invoice as the fees screen shows it. */
export type FeeInvoiceView = Pick<FeeInvoice, 'id' | 'invoice_number'> & {
  name: string;
  /** What is still to be paid. */
  amount: number;
  status: ShownStatus;
  dueDate: string;
  due_date: string;
  type: 'monthly' | 'one-time';
  fees: InvoiceFee[];
};

/** What is still to be paid of an invoice or of one of its fees; a remainder of 0 says that it is settled. */
export const amountDue = (remaining: number | undefined, full: number | undefined) => remaining ?? full ?? 0;

export const shownStatusOf = ({ status }: FeeInvoice): ShownStatus => {
  if (status === 'pending_verification') return 'Pending';
  return status === 'paid' ? 'Paid' : 'Unpaid';
};

/** Reads "2025-01-05", perhaps with a time, and "Jan 5, 2025". */
export function readFeeDay(text: string): string | undefined {
  const moment = parseMoment(text);
  if (moment) return dayKey(moment);
  const [, month = '', day = '', year] = /^\s*([A-Z][a-z]{2})\s+(\d{1,2}),\s+(\d{4})\b/.exec(text) ?? [];
  const index = ENGLISH_MONTHS.findIndex((name) => name.startsWith(month));
  return year && index >= 0 ? dayKey(new Date(Number(year), index, Number(day))) : undefined;
}

/** "Jan 5, 2025" in every language; a text that names no day stays as it is. */
export function formatDate(display: string, raw = ''): string {
  const day = readFeeDay(raw) ?? readFeeDay(display);
  return day ? formatDateMedium(day) : display;
}

export function transformInvoice(invoice: FeeInvoice): FeeInvoiceView {
  const { id, invoice_number, total_amount, remaining_amount, due_date, due_date_raw, invoice_type, fees } = invoice;
  return {
    id,
    invoice_number,
    name: invoice_number || 'Invoice',
    amount: amountDue(remaining_amount, total_amount),
    status: shownStatusOf(invoice),
    dueDate: formatDate(due_date, due_date_raw),
    due_date,
    type: invoice_type === 'monthly' ? 'monthly' : 'one-time',
    fees,
  };
}

export const unpaidOf = (views: FeeInvoiceView[]) => views.filter(({ status }) => status === 'Unpaid');

/** Earliest first; those whose day cannot be read come last. */
export const byDueDate = (a: FeeInvoiceView, b: FeeInvoiceView) =>
  compareDays(readFeeDay(a.dueDate) ?? '9', readFeeDay(b.dueDate) ?? '9');

export const calculateTotalUnpaid = (views: FeeInvoiceView[]) =>
  unpaidOf(views).reduce((sum, { amount }) => sum + amount, 0);

export const getNextDueDate = (views: FeeInvoiceView[]) => unpaidOf(views).sort(byDueDate)[0]?.dueDate || null;
