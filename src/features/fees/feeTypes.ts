import type { RecordId } from '@/core/session/types';

/** Servers send amounts as decimal texts ("50000.00") or as numbers. */
export type Amount = string | number;

export type InvoiceFee = {
  id: RecordId;
  fee_name: string;
  amount: Amount;
  remaining_amount?: Amount | null;
  status?: string;
  due_date?: string | null;
  due_date_raw?: string | null;
  /** Can be paid for several months at once. */
  supports_payment_period?: boolean;
  supports_discount?: boolean;
};

export type FeeInvoice = {
  id: RecordId;
  invoice_number?: string | null;
  total_amount?: Amount | null;
  remaining_amount?: Amount | null;
  /** "unpaid", "pending", "overdue", "pending_verification" or "paid". */
  status?: string;
  due_date?: string | null;
  due_date_raw?: string | null;
  invoice_type?: string | null;
  fees?: InvoiceFee[] | null;
};

export type FeePayment = {
  id: RecordId;
  payment_number: string;
  payment_amount: Amount;
  payment_date: string;
  payment_date_raw?: string | null;
  payment_method?: { name?: string } | null;
  /** "pending_verification", "verified" or "rejected". */
  status: string;
  notes?: string | null;
  rejection_reason?: string | null;
  receipt_image_url?: string | null;
  fee_details?: { id: RecordId; fee_name: string; paid_amount: Amount; is_partial: boolean }[] | null;
};

/** An account to which guardians transfer the money. */
export type PaymentMethod = {
  id: RecordId;
  name: string;
  /** "bank"; anything else is a wallet. */
  type: string;
  account_name: string;
  account_number: string;
  logo_url?: string | null;
};

/** What is taken off when several months are paid at once. */
export type PaymentOption = { months: number; discount_percent: number };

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
