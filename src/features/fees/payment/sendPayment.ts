import { ExplainedError, isUnanswered } from '@/core/http/apiErrors';
import { deliver, factsOf } from '@/core/http/deliver';
import { unanswered } from '@/core/http/unanswered';
import { withinTime } from '@/core/http/withinTime';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import { rightNow } from '@/dates/schoolClock';
import { i18n } from '@/i18n/i18n';
import type { PickedFile } from '@/platform/formFileTypes';
import { toDataUrl } from '@/platform/pictures';
import { feesAPI } from '../feesService';
import type { FeePayment, InvoiceToPay, PaymentSubmission } from '../feeTypes';
import { getUnpaid } from './getUnpaid';
import { dueOf, longestPeriodOf, type PaymentLine, type PaymentType, totalsOf } from './paymentRules';

/** Each form is one transfer: `openedAt` tells it from the other parts of the same invoice. */
type Transfer = { studentId: RecordId; invoice: InvoiceToPay; openedAt: number; receipt: PickedFile };

export type Payment = Transfer & { methodId: RecordId; type: PaymentType; lines: PaymentLine[] };

function toSubmission({ invoice, methodId, type, lines }: Payment): Omit<PaymentSubmission, 'receipt_image'> {
  return {
    invoice_ids: [invoice.id],
    payment_method_id: methodId,
    // The school wants the sum without the discount.
    payment_amount: totalsOf(lines, []).subtotal,
    payment_type: type,
    payment_months: longestPeriodOf(lines),
    // Servers' own clocks run in UTC, and refuse a day that has not begun there.
    payment_date: rightNow().toISOString().slice(0, 10),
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

export const paymentPlace = (studentId: RecordId, invoiceId: RecordId) => `fees/${studentId}/${invoiceId}`;

/** The same however much is due: where a first try has arrived late, less is left by then, and it must still be found. */
const keyOf = ({ studentId, invoice, openedAt }: Transfer) => `${paymentPlace(studentId, invoice.id)}/${openedAt}`;

type SentFee = PaymentSubmission['fee_payment_details'][number];

/** The other parent may have paid another part. Only parts are told by their amounts: a discount may change a full one. */
const isOfFees = ({ fee_details }: FeePayment, sent: SentFee[]) =>
  fee_details.length > 0 &&
  fee_details.every(({ id, is_partial, paid_amount }) =>
    sent.some(
      (fee) =>
        isSameId(fee.fee_id, id) &&
        (is_partial ?? fee.is_partial) === fee.is_partial &&
        (!fee.is_partial || (paid_amount ?? fee.paid_amount) === fee.paid_amount),
    ),
  );

/** What the school has rejected may be sent again. */
const isThere = async (studentId: RecordId, sent: SentFee[], known?: string[]) =>
  (await feesAPI.getPaymentHistory(studentId)).some(
    (paid) => !known?.includes(String(paid.id)) && paid.status !== 'rejected' && isOfFees(paid, sent),
  );

/** Whether this transfer went out without an answer, and the school has it all the same. An older one may say the same. */
export async function hasArrived(transfer: Transfer) {
  const sent = await unanswered.read<{ fee_payment_details: SentFee[]; receipt: object }, string[]>(keyOf(transfer));
  const isSame = JSON.stringify(sent?.content.receipt) === JSON.stringify(factsOf(transfer.receipt));
  return !!sent?.known && isSame && isThere(transfer.studentId, sent.content.fee_payment_details, sent.known);
}

/** The other parent may have paid while this one was at the bank. */
async function checkDue(studentId: RecordId, { id, fees }: InvoiceToPay) {
  const unpaid = await withinTime(getUnpaid(studentId, id)).catch((error) => {
    // Before anything has gone out, no answer leaves nothing in doubt.
    throw isUnanswered(error) ? new ExplainedError() : error;
  });
  if (!unpaid) throw new ExplainedError(i18n.t('payment.noLongerOpen'));
  if (dueOf(unpaid.fees) !== dueOf(fees)) throw new ExplainedError(i18n.t('payment.amountChanged'));
}

/** Sends one payment, once. */
export async function sendPayment(payment: Payment) {
  const { studentId, invoice, receipt } = payment;
  const submission = toSubmission(payment);
  const { payment_method_id, fee_payment_details } = submission;
  return deliver({
    key: keyOf(payment),
    // Another receipt is of another transfer, though the sum may be the same.
    content: { payment_method_id, fee_payment_details, receipt: factsOf(receipt) },
    getKnown: async () => (await feesAPI.getPaymentHistory(studentId)).map(({ id }) => String(id)),
    async send() {
      await checkDue(studentId, invoice);
      const receipt_image = await toDataUrl(receipt, 0.8).catch(() => {
        throw new ExplainedError('Failed to process image. Please try again.');
      });
      return feesAPI.submitPayment(studentId, { ...submission, receipt_image });
    },
    isDone: (content, known) => isThere(studentId, content.fee_payment_details, known),
  });
}
