import type { Sent } from '@/core/reading/readers';
import { type InvoiceFee, type PaymentOption, readInvoiceToPay } from '../feeTypes';
import { FULL_PAYMENT, isOverdueOn, linesOf, type PaymentChoice, periodsOf, totalsOf } from './paymentRules';

const aFee = (more: Sent<InvoiceFee> = {}) =>
  readInvoiceToPay({ fees: [{ id: 1, fee_name: 'Tuition', amount: '50000.00', ...more }] }).fees[0] as InvoiceFee;
const monthly = { supports_payment_period: true, supports_discount: true };
const OPTIONS: PaymentOption[] = [{ months: 3, discount_percent: 5 }];
const pay = (fees: InvoiceFee[], choice: Partial<PaymentChoice>) => {
  const lines = linesOf(fees, { ...FULL_PAYMENT, ...choice });
  const { subtotal, discountAmount, discountPercent } = totalsOf(lines, OPTIONS);
  return { paid: lines.map(({ paid }) => paid), subtotal, discountAmount, discountPercent };
};

it.each`
  what                            | fees                                                    | choice                                                                | paid                  | discount | percent
  ${'three months at a discount'} | ${[aFee(monthly)]}                                      | ${{ months: { 1: 3 } }}                                               | ${[150_000]}          | ${7500}  | ${5}
  ${'a one-time fee beside them'} | ${[aFee(monthly), aFee({ id: 2, amount: 100_000 })]}    | ${{ months: { 1: 3, 2: 3 } }}                                         | ${[150_000, 100_000]} | ${7500}  | ${3}
  ${'a fee without a discount'}   | ${[aFee({ ...monthly, supports_discount: undefined })]} | ${{ months: { 1: 3 } }}                                               | ${[150_000]}          | ${0}     | ${0}
  ${'a period without an option'} | ${[aFee(monthly)]}                                      | ${{ months: { 1: 6 } }}                                               | ${[300_000]}          | ${0}     | ${0}
  ${'what is left of a fee'}      | ${[aFee({ remaining_amount: '20000.00' })]}             | ${{}}                                                                 | ${[20_000]}           | ${0}     | ${0}
  ${'broken amounts'}             | ${[aFee({ ...monthly, amount: '33333.33' })]}           | ${{ months: { 1: 12 } }}                                              | ${[399_999.96]}       | ${0}     | ${0}
  ${'a settled fee'}              | ${[aFee({ remaining_amount: 0 })]}                      | ${{}}                                                                 | ${[0]}                | ${0}     | ${0}
  ${'a part of one of two fees'}  | ${[aFee(monthly), aFee({ id: 2, amount: 900 })]}        | ${{ type: 'partial', months: { 1: 3 }, partialAmounts: { 1: 2500 } }} | ${[2500, 900]}        | ${0}     | ${0}
  ${'more than is left by now'}   | ${[aFee({ remaining_amount: '20000.00' })]}             | ${{ type: 'partial', partialAmounts: { 1: 30_000 } }}                 | ${[20_000]}           | ${0}     | ${0}
`('adds up $what', ({ fees, choice, paid, discount, percent }) => {
  const subtotal = paid.reduce((sum: number, amount: number) => sum + amount, 0);
  expect(pay(fees, choice)).toEqual({ paid, subtotal, discountAmount: discount, discountPercent: percent });
});

it('finds the periods that differ, but only among fees that have them', () => {
  const fees = [aFee(monthly), aFee({ ...monthly, id: 2 }), aFee({ id: 3 })];
  const periods = (months: Record<string, number>) => periodsOf(linesOf(fees, { ...FULL_PAYMENT, months }));
  expect([periods({ 1: 3, 2: 6 }), periods({ 1: 3, 2: 3 })]).toEqual([[3, 6], [3]]);
});

it.each([
  [['Mar 4, 2026', '2026-04-05'], true],
  [['Mar 5, 2026', null, 'soon'], false],
  [['2026-03-05'], false],
  [[], false],
])('knows whether fees due on %j are overdue on March 5', (days, isOverdue) => {
  const fees = days.map((due_date) => aFee({ due_date }));
  expect(isOverdueOn('2026-03-05', fees)).toBe(isOverdue);
});
