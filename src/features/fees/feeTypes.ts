import { flagOf, idOf, numberOf, record, rows, textOf, type ValueOf } from '@/core/reading/readers';
import type { RecordId } from '@/core/session/types';

/** Some schools write the currency behind it. */
const amountOf = (sent: unknown) => numberOf(typeof sent === 'string' ? /^\s*-?[\d.,]+/.exec(sent)?.[0] : sent);

const readFee = record({
  id: idOf,
  fee_name: textOf,
  amount: amountOf,
  remaining_amount: amountOf,
  status: textOf,
  due_date: textOf,
  due_date_raw: textOf,
  /** Can be paid for several months at once. */
  supports_payment_period: flagOf,
  supports_discount: flagOf,
});
export type InvoiceFee = ValueOf<typeof readFee>;

/** All that a payment needs to know. */
export const readInvoiceToPay = record({ id: idOf, invoice_number: textOf, fees: rows(readFee) });
export type InvoiceToPay = ValueOf<typeof readInvoiceToPay>;

export const readInvoice = record({
  id: idOf,
  invoice_number: textOf,
  total_amount: amountOf,
  remaining_amount: amountOf,
  /** "unpaid", "pending", "overdue", "pending_verification" or "paid". */
  status: textOf,
  due_date: textOf,
  due_date_raw: textOf,
  invoice_type: textOf,
  fees: rows(readFee),
});
export type FeeInvoice = ValueOf<typeof readInvoice>;

export const readPayment = record({
  id: idOf,
  payment_number: textOf,
  payment_amount: amountOf,
  payment_date: textOf,
  payment_date_raw: textOf,
  payment_method: textOf,
  /** "pending_verification", "verified" or "rejected". */
  status: textOf,
  notes: textOf,
  rejection_reason: textOf,
  receipt_image_url: textOf,
  fee_details: rows(record({ id: idOf, fee_name: textOf, paid_amount: amountOf, is_partial: flagOf })),
});
export type FeePayment = ValueOf<typeof readPayment>;

/** An account to which guardians transfer the money. */
export const readPaymentMethod = record({
  id: idOf,
  name: textOf,
  /** "bank"; anything else is a wallet. */
  type: textOf,
  account_name: textOf,
  account_number: textOf,
  logo_url: textOf,
});
export type PaymentMethod = ValueOf<typeof readPaymentMethod>;

/** What is taken off when several months are paid at once. */
export const readPaymentOption = record({ months: numberOf, discount_percent: numberOf });
export type PaymentOption = ValueOf<typeof readPaymentOption>;

export type PaymentSubmission = {
  invoice_ids: RecordId[];
  payment_method_id: RecordId;
  payment_amount: number;
  payment_type: 'full' | 'partial';
  payment_months: number;
  payment_date: string;
  /** A data URL. */
  receipt_image: string;
  fee_payment_details: {
    fee_id: RecordId;
    fee_name: string;
    full_amount: number;
    paid_amount: number;
    is_partial: boolean;
    payment_months: number;
  }[];
  notes: string;
};
