import { isAxiosError, isCancel } from 'axios';
import { extractApiErrorMessage, plainText } from '@/core/http/apiErrors';
import type { RecordId } from '@/core/session/types';
import { feesAPI } from '../feesService';
import type { PaymentSubmission } from '../feeTypes';
import { paymentEvents } from '../paymentEvents';
import { longestPeriodOf, type PaymentLine, type PaymentType, totalsOf } from './paymentRules';

export type Payment = {
  studentId: RecordId;
  invoiceId: RecordId;
  methodId: RecordId;
  type: PaymentType;
  lines: PaymentLine[];
  /** A data URL. */
  receiptImage: string;
};

/**
 * "unknown" says that the school may have the payment: nobody should pay again before they have looked. "abandoned" says
 * that the session has ended meanwhile.
 */
export type PaymentOutcome = { status: 'taken' | 'unknown' | 'abandoned' } | { status: 'refused'; message: string };

function toSubmission({ invoiceId, methodId, type, lines, receiptImage }: Payment): PaymentSubmission {
  return {
    invoice_ids: [invoiceId],
    payment_method_id: methodId,
    // The school wants the sum without the discount.
    payment_amount: totalsOf(lines, []).subtotal,
    payment_type: type,
    payment_months: longestPeriodOf(lines),
    payment_date: new Date().toISOString().slice(0, 10),
    receipt_image: receiptImage,
    fee_payment_details: lines.map(({ fee, due, months, paid }) => ({
      fee_id: fee.id,
      fee_name: fee.fee_name,
      full_amount: due,
      paid_amount: paid,
      is_partial: type === 'partial' && paid < due,
      payment_months: months,
    })),
    notes: type === 'full' ? 'Full payment' : `Partial payment: ${lines.length} fee(s)`,
  };
}

/** From a server that broke off, or one that waited for another. */
const UNCERTAIN_STATUSES = [500, 502, 504];

const mayBeTaken = (error: unknown) => {
  if (!isAxiosError(error)) return false;
  const status = error.response?.status;
  return status === undefined || UNCERTAIN_STATUSES.includes(status);
};

async function submit(payment: Payment): Promise<PaymentOutcome> {
  try {
    const reply = await feesAPI.submitPayment(payment.studentId, toSubmission(payment));
    // An answer that broke off, or the page of a network that wants a sign-in of its own, says nothing.
    if (!reply || typeof reply !== 'object') return { status: 'unknown' };
    return reply.success === true ? { status: 'taken' } : { status: 'refused', message: plainText(reply.message) };
  } catch (error) {
    if (isCancel(error)) return { status: 'abandoned' };
    return mayBeTaken(error) ? { status: 'unknown' } : { status: 'refused', message: extractApiErrorMessage(error) };
  }
}

const onTheirWay = new Map<string, Promise<PaymentOutcome>>();

const keyOf = (studentId: RecordId, invoiceId: RecordId) => `${studentId}/${invoiceId}`;

/** Somebody may leave while a payment is sent, and open its invoice again: what becomes of that payment. */
export const findPaymentOnItsWay = (studentId: RecordId, invoiceId: RecordId) =>
  onTheirWay.get(keyOf(studentId, invoiceId));

/** Sends one payment, once, and has whoever shows what is due load again if the school may have taken it. */
export function sendPayment(payment: Payment): Promise<PaymentOutcome> {
  const key = keyOf(payment.studentId, payment.invoiceId);
  const sending = submit(payment).then((outcome) => {
    onTheirWay.delete(key);
    if (outcome.status !== 'refused') paymentEvents.emit('sent');
    return outcome;
  });
  onTheirWay.set(key, sending);
  return sending;
}
