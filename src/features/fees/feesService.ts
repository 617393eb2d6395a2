import { apiPath } from '@/core/http/apiPath';
import { ask, post } from '@/core/http/ask';
import { field, requiredRows, rows } from '@/core/reading/readers';
import type { RecordId } from '@/core/session/types';
import { type PaymentSubmission, readInvoice, readPayment, readPaymentMethod, readPaymentOption } from './feeTypes';

/** A receipt travels with its payment, over whatever network there is. */
const SUBMIT_TIMEOUT_MS = 120_000;

export const feesAPI = {
  /** What is open, though the reply may also hold invoices that are paid or being verified. */
  getInvoices: (studentId: RecordId) =>
    ask(apiPath`/students/${studentId}/invoices`, field('invoices', requiredRows(readInvoice)), {
      params: { status: 'pending' },
    }),
  getPaymentHistory: (studentId: RecordId) =>
    ask(apiPath`/students/${studentId}/payments/history`, field('payments', requiredRows(readPayment)), {
      params: { status: 'all', per_page: 10, page: 1 },
    }),
  getPaymentMethods: () =>
    ask('/payment-methods', field('payment_methods', requiredRows(readPaymentMethod)), {
      params: { active_only: true },
    }),
  getPaymentOptions: () => ask('/payment-options', field('payment_options', rows(readPaymentOption))),
  /** Never repeated by itself: the school may have taken a payment whose answer was lost. */
  submitPayment: (studentId: RecordId, payment: PaymentSubmission) =>
    post(apiPath`/students/${studentId}/payments/submit`, payment, { timeout: SUBMIT_TIMEOUT_MS }),
};
