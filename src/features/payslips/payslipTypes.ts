import { idOf, numberOf, optional, record, textOf, type ValueOf } from '@/core/reading/readers';

export const readPayslip = record({
  id: idOf,
  /** How the school calls what is paid, such as "1 - 31 March 2026". */
  period: textOf,
  /** In English, written out or not. */
  month: textOf,
  year: numberOf,
  total_amount: numberOf,
  /** In any case of letters. */
  status: textOf,
});
export type Payslip = ValueOf<typeof readPayslip>;

const readPaymentInfo = record({
  payment_method: textOf,
  reference: textOf,
  paid_at: textOf,
  receptionist_name: textOf,
});
export type PaymentInfo = ValueOf<typeof readPaymentInfo>;

export const readPayslipDetail = record({
  period: textOf,
  total_amount: numberOf,
  employee: record({ name: textOf, employee_id: textOf, department: textOf, position: textOf }),
  attendance: record({
    working_days: textOf,
    days_present: textOf,
    leave_days: textOf,
    annual_leave: textOf,
    days_absent: textOf,
  }),
  earnings: record({
    basic_salary: numberOf,
    attendance_allowance: numberOf,
    loyalty_bonus: numberOf,
    other_bonus: numberOf,
  }),
  payment_info: optional(readPaymentInfo),
  remark: textOf,
  notes: textOf,
});
export type PayslipDetail = ValueOf<typeof readPayslipDetail>;
