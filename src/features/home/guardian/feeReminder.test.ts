import type { Sent } from '@/core/reading/readers';
import { type FeeInvoice, readInvoice } from '@/features/fees/feeTypes';
import { readFeeReminder } from './feeReminder';

const invoice = (more: Sent<FeeInvoice>) =>
  readInvoice({ id: 1, status: 'unpaid', total_amount: '50000.00', due_date: '2025-01-05', ...more });

it('adds up what is unpaid, and lets one such invoice be paid at once', () => {
  const open = invoice({ remaining_amount: '20000.50', due_date: '05/01/2025', due_date_raw: '2025-01-05' });
  const settled = [invoice({ id: 2, status: 'paid' }), invoice({ id: 3, status: 'pending_verification' })];
  const reminder = { totalAmount: 20000.5, dueDate: 'Jan 5, 2025', feeCount: 1, onlyInvoice: open };
  expect(readFeeReminder([...settled, open])).toEqual(reminder);

  const fees = ['unpaid', 'paid', 'unpaid'].map((status, id) => ({ id, status, fee_name: '', amount: 1 }));
  const overdue = invoice({ id: 4, status: 'overdue', due_date: '2024-12-26', fees });
  const both = { totalAmount: 70000.5, dueDate: 'Dec 26, 2024', feeCount: 2, onlyInvoice: undefined };
  expect(readFeeReminder([open, overdue])).toEqual(both);
});

it.each([
  ['is settled', { remaining_amount: 0 }],
  ['has no due date', { due_date: null }],
])('says nothing of an invoice that %s', (_name, more) => {
  expect(readFeeReminder([invoice(more)])).toBeNull();
});
