import type { Sent } from '@/core/reading/readers';
import { type FeeInvoice, type FeePayment, readInvoice } from './feeTypes';
import { byDueDate, calculateTotalUnpaid, formatDate, getNextDueDate, transformInvoice } from './invoices';
import { calculateTabCounts } from './overview/feeTabs';

const view = (invoice: Sent<FeeInvoice>) => transformInvoice(readInvoice({ id: 1, ...invoice }));

it.each<[Sent<FeeInvoice>, object]>([
  [{}, { name: 'Invoice', amount: 0, status: 'Unpaid', type: 'one-time', fees: [], dueDate: '' }],
  [
    { invoice_number: 'A-1', total_amount: '50000.00' },
    { name: 'A-1', amount: 50_000 },
  ],
  [{ remaining_amount: '0.00', total_amount: '50000.00' }, { amount: 0 }],
  [{ remaining_amount: 0, total_amount: 50_000 }, { amount: 0 }],
  [{ remaining_amount: '50,000 MMK' }, { amount: 50_000 }],
  [{ remaining_amount: '', total_amount: 50_000 }, { amount: 50_000 }],
  [{ remaining_amount: 'soon', total_amount: '50,000.00' }, { amount: 50_000 }],
  [{ status: 'pending' }, { status: 'Unpaid' }],
  [{ status: 'overdue' }, { status: 'Unpaid' }],
  [{ status: 'pending_verification' }, { status: 'Pending' }],
  [
    { status: 'paid', invoice_type: 'monthly' },
    { status: 'Paid', type: 'monthly' },
  ],
  [{ fees: { 3: { id: 5 }, 4: null } }, { fees: [{ id: 5 }] }],
])('reads the invoice %j', (invoice, expected) => expect(view(invoice)).toMatchObject(expected));

it.each([
  ['2025-01-05', undefined, 'Jan 5, 2025'],
  ['Dec 31, 2024', '2025-01-05', 'Jan 5, 2025'],
  ['x', '2025-01-04T18:00:00Z', 'Jan 5, 2025'],
  ['Jan 5, 2025', 'soon', 'Jan 5, 2025'],
  ['next week', '', 'next week'],
])('writes the date %s (%s) as %s', (display, raw, expected) => expect(formatDate(display, raw)).toBe(expected));

it('counts, sums and orders what is unpaid', () => {
  const invoices = [
    view({ id: 1, total_amount: 5, due_date: 'soon' }),
    view({ id: 2, total_amount: '2.5', due_date: 'Feb  1, 2027 10:00 AM' }),
    view({ id: 3, total_amount: 1, due_date: '2026-12-31' }),
    view({ id: 4, total_amount: 9, due_date: '2026-01-01', status: 'paid' }),
    view({ id: 5, total_amount: 9, due_date: '2026-01-01', status: 'pending_verification' }),
    view({ id: 6, total_amount: 1, due_date: '2027-02-01' }),
  ];
  const payments = ['verified', 'rejected', 'rejected', 'lost'].map((status) => ({ status }) as FeePayment);
  expect(calculateTabCounts(invoices, payments)).toEqual({ unpaid: 4, pending: 0, paid: 1, rejected: 2 });
  expect([calculateTotalUnpaid(invoices), getNextDueDate(invoices)]).toEqual([9.5, 'Dec 31, 2026']);
  expect([calculateTotalUnpaid([]), getNextDueDate([])]).toEqual([0, null]);
  expect(invoices.sort(byDueDate).map(({ id }) => id)).toEqual([4, 5, 3, 2, 6, 1]);
});
