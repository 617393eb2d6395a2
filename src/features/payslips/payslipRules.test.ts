import { isOfMonth, writeAmount } from './payslipRules';
import { readPayslip } from './payslipTypes';

it.each`
  payslip                           | isShown
  ${{ month: 'March', year: 2026 }} | ${true}
  ${{ month: 'MAR', year: '2026' }} | ${true}
  ${{ month: 'March', year: 2025 }} | ${false}
  ${{ month: 'May', year: 2026 }}   | ${false}
  ${{ month: '03', year: 2026 }}    | ${false}
  ${{ year: 2026 }}                 | ${false}
`('tells whether $payslip belongs to March 2026', ({ payslip, isShown }) => {
  expect(isOfMonth(readPayslip(payslip), { year: 2026, month: 3 })).toBe(isShown);
});

it.each`
  amount          | text
  ${1250000}      | ${'1,250,000 MMK'}
  ${'1250000.00'} | ${'1,250,000 MMK'}
  ${'1,250,000'}  | ${'1,250,000 MMK'}
  ${0}            | ${'0 MMK'}
  ${null}         | ${'N/A'}
  ${' '}          | ${'N/A'}
  ${'soon'}       | ${'N/A'}
  ${[]}           | ${'N/A'}
`('writes the amount $amount as $text', ({ amount, text }) => {
  expect(writeAmount(readPayslip({ total_amount: amount }).total_amount)).toBe(text);
});
