import type { RecordId } from '@/core/session/types';

/** Servers send numbers as numbers or as texts, and leave out what they do not know. */
export type PayslipFigure = number | string | null;

export type Payslip = {
  id?: RecordId;
  /** How the school calls what is paid, such as "1 - 31 March 2026". */
  period?: string | null;
  /** In English, written out or not. */
  month?: string | null;
  year?: PayslipFigure;
  total_amount?: PayslipFigure;
  status?: string | null;
};

type Part<Name extends string> = Partial<Record<Name, PayslipFigure>> | null;

export type PaymentInfo = NonNullable<Part<'payment_method' | 'reference' | 'paid_at' | 'receptionist_name'>>;

export type PayslipDetail = {
  period?: string | null;
  total_amount?: PayslipFigure;
  employee?: Part<'name' | 'employee_id' | 'department' | 'position'>;
  attendance?: Part<'working_days' | 'days_present' | 'leave_days' | 'annual_leave' | 'days_absent'>;
  earnings?: Part<'basic_salary' | 'attendance_allowance' | 'loyalty_bonus' | 'other_bonus'>;
  payment_info?: PaymentInfo | null;
  remark?: string | null;
  notes?: string | null;
};
