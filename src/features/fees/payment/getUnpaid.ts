import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import { feesAPI } from '../feesService';
import { shownStatusOf } from '../invoices';

/** The invoice as the school has it now; nothing once it is paid or a payment is being checked. */
export async function getUnpaid(studentId: RecordId, invoiceId: RecordId) {
  const invoice = (await feesAPI.getInvoices(studentId)).find(({ id }) => isSameId(id, invoiceId));
  // Some schools leave it open until they have checked the payment.
  return invoice && shownStatusOf(invoice) === 'Unpaid' && invoice.remaining_amount !== 0 ? invoice : undefined;
}
