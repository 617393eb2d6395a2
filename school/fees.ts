import type { Context } from 'hono';
import type { Sent } from '../src/core/reading/readers';
import { formatDateMedium } from '../src/dates/writtenDates';
import type {
  FeeInvoice,
  FeePayment,
  InvoiceFee,
  PaymentMethod,
  PaymentSubmission,
} from '../src/features/fees/feeTypes';
import { dayOf, daysFrom } from './clock';
import { bodyOf, ok, refuse, type SchoolFrame } from './frame';
import { photoUrl } from './storage';

const METHODS: Sent<PaymentMethod>[] = [
  {
    id: 1,
    name: 'Golden River Bank',
    type: 'bank',
    account_name: 'Padauk Garden School',
    account_number: '0012 3456 7890 1234',
  },
  { id: 2, name: 'Lotus Pay', type: 'wallet', account_name: 'Ma Yu Ya Aung', account_number: '09 250 000 301' },
];
const OPTIONS = [
  { months: 3, discount_percent: 5 },
  { months: 6, discount_percent: 10 },
  { months: 12, discount_percent: 15 },
];

type SampleFee = {
  fee_name: string;
  amount: number;
  supports_payment_period?: boolean;
  supports_discount?: boolean;
};
type Invoice = Sent<FeeInvoice>;
type Payment = Sent<FeePayment>;

const TUITION: SampleFee = {
  fee_name: 'Tuition',
  amount: 50_000,
  supports_payment_period: true,
  supports_discount: true,
};
const FERRY: SampleFee = { fee_name: 'School ferry', amount: 25_000, supports_payment_period: true };

const asText = (amount: number) => amount.toFixed(2);

/** Takes off what was paid of each fee, and says how much is left. */
function payPart(invoice: Invoice, paid: PaymentSubmission['fee_payment_details']) {
  let left = 0;
  for (const fee of invoice.fees as Sent<InvoiceFee>[]) {
    const part = paid.find(({ fee_id }) => String(fee_id) === String(fee.id))?.paid_amount ?? 0;
    const rest = Math.max(0, Number(fee.remaining_amount) - part);
    fee.remaining_amount = asText(rest);
    left += rest;
  }
  invoice.remaining_amount = asText(left);
  return left;
}

/** What the children owe and what was paid. */
export function addFees({ api, people, now, uploads }: SchoolFrame) {
  const invoices = new Map<string, Invoice[]>();
  const payments = new Map<string, Payment[]>();
  let lastId = 500;

  const createInvoice = (status: string, dueIn: number, fees: SampleFee[], type = 'one-time'): Invoice => {
    const id = ++lastId;
    const total = asText(fees.reduce((sum, { amount }) => sum + amount, 0));
    const dueDay = dayOf(daysFrom(now(), dueIn));
    return {
      id,
      invoice_number: `INV-${id}`,
      total_amount: total,
      remaining_amount: status === 'paid' ? '0.00' : total,
      status,
      due_date: formatDateMedium(dueDay),
      due_date_raw: dueDay,
      invoice_type: type,
      fees: fees.map((fee, index) => ({
        ...fee,
        id: id * 10 + index,
        amount: asText(fee.amount),
        remaining_amount: status === 'paid' ? '0.00' : asText(fee.amount),
        status: status === 'paid' ? 'paid' : 'unpaid',
        due_date: formatDateMedium(dueDay),
        due_date_raw: dueDay,
      })),
    };
  };
  const createPayment = (c: Context, status: string, details: Payment): Payment => {
    const id = ++lastId;
    const day = dayOf(now());
    return {
      id,
      payment_number: `PAY-${id}`,
      payment_amount: '50000.00',
      payment_date: formatDateMedium(day),
      payment_date_raw: day,
      payment_method: { name: METHODS[0]?.name },
      status,
      receipt_image_url: photoUrl(c, 1),
      fee_details: [{ id: id * 10, fee_name: 'Tuition', paid_amount: '50000.00', is_partial: false }],
      ...details,
    };
  };

  /** The eldest has one of everything; each other child has one invoice to pay. */
  const invoicesOf = (childId: string) => {
    const isEldest = people.accounts.some(({ childIds }) => childIds.length > 1 && String(childIds[0]) === childId);
    const known =
      invoices.get(childId) ??
      (isEldest
        ? [
            createInvoice('unpaid', 9, [TUITION, FERRY], 'monthly'),
            createInvoice('pending', 20, [{ fee_name: 'Trip to Bagan', amount: 20_000 }]),
            createInvoice('overdue', -6, [{ fee_name: 'Textbooks', amount: 36_000 }]),
            createInvoice('pending_verification', -2, [{ fee_name: 'Uniform', amount: 28_000 }]),
            createInvoice('paid', -30, [TUITION], 'monthly'),
          ]
        : [createInvoice('unpaid', 9, [TUITION], 'monthly'), createInvoice('paid', -21, [TUITION], 'monthly')]);
    invoices.set(childId, known);
    return known;
  };
  const paymentsOf = (c: Context, childId: string) => {
    const daysAgo = (days: number) => ({
      payment_date: formatDateMedium(dayOf(daysFrom(now(), -days))),
      payment_date_raw: dayOf(daysFrom(now(), -days)),
    });
    const known = payments.get(childId) ?? [
      createPayment(c, 'pending_verification', { ...daysAgo(2), notes: 'Full payment' }),
      createPayment(c, 'verified', daysAgo(30)),
      createPayment(c, 'rejected', {
        ...daysAgo(34),
        payment_amount: '15000.00',
        payment_method: { name: METHODS[1]?.name },
        rejection_reason: 'The amount on the receipt cannot be read. Please send a sharper photo.',
        fee_details: [{ id: 1, fee_name: 'Textbooks', paid_amount: '15000.00', is_partial: true }],
      }),
    ];
    payments.set(childId, known);
    return known;
  };

  api.get('/students/:childId/invoices', (c) => ok(c, { invoices: invoicesOf(c.req.param('childId')) }));
  api.get('/students/:childId/payments/history', (c) => ok(c, { payments: paymentsOf(c, c.req.param('childId')) }));
  api.get('/payment-methods', (c) => ok(c, { payment_methods: METHODS }));
  api.get('/payment-options', (c) => ok(c, { payment_options: OPTIONS }));

  api.post('/students/:childId/payments/submit', async (c) => {
    const payment = (await bodyOf(c)) as Partial<PaymentSubmission>;
    const childId = c.req.param('childId');
    const invoice = invoicesOf(childId).find(({ id }) => String(id) === String(payment.invoice_ids?.[0]));
    const method = METHODS.find(({ id }) => String(id) === String(payment.payment_method_id));
    const [type = '', receipt = ''] =
      /^data:(image\/\w+);base64,(.+)$/.exec(payment.receipt_image ?? '')?.slice(1) ?? [];
    if (!invoice || !method) return refuse(c, 422, 'The invoice or the payment method is not known.');
    if (!receipt) return refuse(c, 422, 'Please send a photo of the receipt.');
    if (invoice.status === 'pending_verification' || invoice.status === 'paid') {
      return refuse(c, 422, 'This invoice has already been paid.');
    }
    // What is paid in part stays open for the rest.
    const left = payment.payment_type === 'partial' ? payPart(invoice, payment.fee_payment_details ?? []) : 0;
    if (left === 0) invoice.status = 'pending_verification';
    const name = `receipt-${lastId + 1}`;
    uploads.set(name, new Blob([Buffer.from(receipt, 'base64')], { type }));
    paymentsOf(c, childId).unshift(
      createPayment(c, 'pending_verification', {
        payment_amount: asText(Number(payment.payment_amount)),
        payment_method: { name: method.name },
        notes: payment.notes,
        receipt_image_url: new URL(`/storage/uploads/${name}`, c.req.url).href,
        fee_details: payment.fee_payment_details?.map(({ fee_id, fee_name, paid_amount, is_partial }) => ({
          id: fee_id,
          fee_name,
          paid_amount: asText(paid_amount),
          is_partial,
        })),
      }),
    );
    return ok(c, undefined, 'Payment submitted. The school will check it soon.');
  });
}
