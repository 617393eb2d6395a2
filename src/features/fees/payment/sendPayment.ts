import { ExplainedError, isNetworkError, NoAnswer } from '@/core/http/apiErrors';
import { deliver } from '@/core/http/deliver';
import { withinTime } from '@/core/http/withinTime';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import type { PickedFile } from '@/platform/formFileTypes';
import { toDataUrl } from '@/platform/pictures';
import { feesAPI } from '../feesService';
import type { FeePayment, InvoiceFee, InvoiceToPay, PaymentSubmission } from '../feeTypes';
import { amountDue, shownStatusOf } from '../invoices';
import { paymentsUnder } from '../overview/feeTabs';
import { longestPeriodOf, type PaymentLine, type PaymentType, totalsOf } from './paymentRules';

export type Payment = {
  studentId: RecordId;
  invoice: InvoiceToPay;
  methodId: RecordId;
  type: PaymentType;
  lines: PaymentLine[];
  receipt: PickedFile;
};

function toSubmission({ invoice, methodId, type, lines }: Payment): Omit<PaymentSubmission, 'receipt_image'> {
  return {
    invoice_ids: [invoice.id],
    payment_method_id: methodId,
    // The school wants the sum without the discount.
    payment_amount: totalsOf(lines, []).subtotal,
    payment_type: type,
    payment_months: longestPeriodOf(lines),
    payment_date: new Date().toISOString().slice(0, 10),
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

const dueOf = (fees: InvoiceFee[]) => fees.reduce((sum, fee) => sum + amountDue(fee.remaining_amount, fee.amount), 0);

/** Another part of the same invoice is another payment: by then less is due. */
export const paymentKey = (studentId: RecordId, { id, fees }: InvoiceToPay) => `fees/${studentId}/${id}/${dueOf(fees)}`;

type SentFee = PaymentSubmission['fee_payment_details'][number];

/** The other parent may have paid another part. Only parts are told by their amounts: a discount may change a full one. */
const isOfFees = ({ fee_details }: FeePayment, sent: SentFee[]) =>
  fee_details.every(({ id, is_partial, paid_amount }) =>
    sent.some(
      (fee) =>
        isSameId(fee.fee_id, id) &&
        (is_partial ?? fee.is_partial) === fee.is_partial &&
        (!fee.is_partial || (paid_amount ?? fee.paid_amount) === fee.paid_amount),
    ),
  );

/**
 * An invoice that is no longer listed has only been paid where a payment says so: money needs more than a gap. What others
 * have paid before does not count.
 */
async function isPaid(studentId: RecordId, { id, fees }: InvoiceToPay, sent: SentFee[], earlierPayments: string[]) {
  const payments = await feesAPI.getPaymentHistory(studentId);
  const newPayments = payments.filter(
    (payment) => !earlierPayments.includes(String(payment.id)) && isOfFees(payment, sent),
  );
  if (newPayments.length === 0) return false;
  const listed = (await feesAPI.getInvoices(studentId)).find((one) => isSameId(one.id, id));
  if (listed) return shownStatusOf(listed) !== 'Unpaid' || dueOf(listed.fees) < dueOf(fees);
  return paymentsUnder('pending', newPayments).some(({ fee_details }) =>
    fee_details.some((paid) => fees.some((fee) => isSameId(fee.id, paid.id))),
  );
}

/** Sends one payment, once. */
export async function sendPayment(payment: Payment) {
  const { studentId, invoice, receipt } = payment;
  const submission = toSubmission(payment);
  const { payment_method_id, fee_payment_details } = submission;
  return deliver({
    key: paymentKey(studentId, invoice),
    content: { payment_method_id, fee_payment_details },
    async getKnown() {
      const earlier = await withinTime(feesAPI.getPaymentHistory(studentId)).catch((error) => {
        // Without a line there is no use in sending, and the other parent's payment could later pass for this one.
        if (error instanceof NoAnswer || isNetworkError(error)) throw new ExplainedError();
        return [];
      });
      return earlier.map(({ id }) => String(id));
    },
    async send() {
      const receipt_image = await toDataUrl(receipt, 0.8).catch(() => {
        throw new ExplainedError('Failed to process image. Please try again.');
      });
      return feesAPI.submitPayment(studentId, { ...submission, receipt_image });
    },
    isDone: (content, known) => isPaid(studentId, invoice, content.fee_payment_details, known),
  });
}
