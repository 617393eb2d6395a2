import type { InvoiceFee, PaymentOption } from '../feeTypes';
import { amountDue, readFeeDay } from '../invoices';

export const PAYMENT_TYPES = { full: 'Full Payment', partial: 'Partial Payment' };
export type PaymentType = keyof typeof PAYMENT_TYPES;

/** What the guardian has chosen. The maps name fees by their ids, and hold those alone that differ from the usual. */
export type PaymentChoice = {
  type: PaymentType;
  /** For how many months at once; the others are paid for one. */
  months: Record<string, number>;
  /** What is paid of some fees; of the others it is all that is due. */
  partialAmounts: Record<string, number>;
};

export const FULL_PAYMENT: PaymentChoice = { type: 'full', months: {}, partialAmounts: {} };

/** What is paid of one fee. */
export type PaymentLine = { fee: InvoiceFee; due: number; months: number; paid: number };

export const hasPeriods = (fee: InvoiceFee) => fee.supports_payment_period === true;
const hasDiscount = (fee: InvoiceFee) => fee.supports_discount === true;

export const PERIODS = [1, 3, 6, 12];
const BADGES: Record<number, string> = { 3: '-5%', 6: '-10%', 12: '-20%' };
export const badgeOf = (fee: InvoiceFee, months: number) => (hasDiscount(fee) ? BADGES[months] : undefined);

/** Without the traces of binary fractions: 33333.33 three times is 99999.99. */
const round = (amount: number) => Math.round(amount * 100) / 100;

/** The discount is no part of the lines: the school is sent the sums without it. */
export function linesOf(fees: InvoiceFee[], { type, months, partialAmounts }: PaymentChoice): PaymentLine[] {
  return fees.map((fee) => {
    const due = amountDue(fee.remaining_amount, fee.amount);
    if (type === 'partial') return { fee, due, months: 1, paid: Math.min(partialAmounts[fee.id] ?? due, due) };
    const chosen = hasPeriods(fee) ? (months[fee.id] ?? 1) : 1;
    return { fee, due, months: chosen, paid: round(due * chosen) };
  });
}

export const sumOf = (amounts: number[]) => round(amounts.reduce((sum, amount) => sum + amount, 0));

function discountOf({ fee, months, paid }: PaymentLine, options: PaymentOption[]) {
  if (months === 1 || !hasDiscount(fee)) return 0;
  const percent = options.find((option) => option.months === months)?.discount_percent;
  return Math.round((paid * (percent ?? 0)) / 100);
}

/** What is due of an invoice, whatever of it is paid now. */
export const dueOf = (fees: InvoiceFee[]) =>
  sumOf(fees.map(({ remaining_amount, amount }) => amountDue(remaining_amount, amount)));

export function totalsOf(lines: PaymentLine[], options: PaymentOption[]) {
  const subtotal = sumOf(lines.map(({ paid }) => paid));
  const discountAmount = sumOf(lines.map((line) => discountOf(line, options)));
  const discountPercent = subtotal > 0 ? Math.round((discountAmount / subtotal) * 100) : 0;
  return { subtotal, discountAmount, discountPercent, total: subtotal - discountAmount };
}

export type PaymentTotals = ReturnType<typeof totalsOf>;

/** The periods that were chosen, each once. The school takes a payment for only one of them. */
export const periodsOf = (lines: PaymentLine[]) => [
  ...new Set(lines.filter(({ fee }) => hasPeriods(fee)).map(({ months }) => months)),
];

export const longestPeriodOf = (lines: PaymentLine[]) => Math.max(1, ...lines.map(({ months }) => months));

/** One fee past its day makes all of them overdue, even when it is settled. */
export const isOverdueOn = (today: string, fees: InvoiceFee[]) =>
  fees.some((fee) => (readFeeDay(fee.due_date_raw) ?? readFeeDay(fee.due_date) ?? '9') < today);
