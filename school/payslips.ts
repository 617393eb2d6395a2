import type { Sent } from '../src/core/reading/readers';
import { monthOf, stepMonth } from '../src/dates/calendar';
import { ENGLISH_MONTHS } from '../src/dates/writtenDates';
import type { Payslip, PayslipDetail } from '../src/features/payslips/payslipTypes';
import { dayOf } from './clock';
import { ok, refuse, type SchoolFrame } from './frame';

type Earnings = Record<'basic_salary' | 'attendance_allowance' | 'loyalty_bonus' | 'other_bonus', number>;

/** This month and those before it. */
const MONTHS = 15;
const WORKING_DAYS = 22;
const SALARY: Earnings = {
  basic_salary: 1_000_000,
  attendance_allowance: 50_000,
  loyalty_bonus: 100_000,
  other_bonus: 100_000,
};
const COURSE: Earnings = { basic_salary: 0, attendance_allowance: 0, loyalty_bonus: 0, other_bonus: 85_000 };

/** A payslip as it stands in the list, and all about it. */
function createPayslip(id: number, firstDay: Date, period: string, earnings: Earnings, paidAt?: string) {
  const total_amount = Object.values(earnings).reduce((sum, amount) => sum + amount, 0);
  const days_absent = earnings.basic_salary && !earnings.attendance_allowance ? 1 : 0;
  const row: Sent<Payslip> = {
    id,
    period,
    month: ENGLISH_MONTHS[firstDay.getMonth()],
    year: firstDay.getFullYear(),
    total_amount,
    status: paidAt ? 'paid' : 'pending',
  };
  const detail: Sent<PayslipDetail> = {
    period,
    total_amount,
    attendance: {
      working_days: WORKING_DAYS,
      days_present: WORKING_DAYS - 1 - days_absent,
      leave_days: 1,
      annual_leave: 0,
      days_absent,
    },
    earnings,
    payment_info: paidAt
      ? {
          payment_method: 'Golden River Bank',
          reference: `SAL-${id}`,
          paid_at: paidAt,
          receptionist_name: 'Ma Yu Ya Aung',
        }
      : null,
    remark: days_absent ? 'No attendance allowance in a month with an absence.' : null,
    notes: null,
  };
  return { row, detail };
}

/** What teachers and staff are paid: a salary each month, and now also for a course. */
export function addPayslips({ api, people, now }: SchoolFrame) {
  const getPayslips = () =>
    Array.from({ length: MONTHS }, (_, monthsAgo) => {
      const { year, month } = stepMonth(monthOf(now()), -monthsAgo);
      const id = year * 100 + month;
      const firstDay = new Date(year, month - 1, 1);
      const lastDay = new Date(year, month, 0);
      const period = `1 - ${lastDay.getDate()} ${ENGLISH_MONTHS[month - 1]?.slice(0, 3)} ${year}`;
      const earnings = monthsAgo % 4 === 2 ? { ...SALARY, attendance_allowance: 0 } : SALARY;
      const salary = createPayslip(id, firstDay, period, earnings, dayOf(monthsAgo ? lastDay : now()));
      return monthsAgo ? [salary] : [salary, createPayslip(id * 10, firstDay, 'Weekend course', COURSE)];
    }).flat();

  for (const [role, position] of [
    ['teacher', 'Teacher'],
    ['staff', 'Office staff'],
  ] as const) {
    api.get(`/${role}/payslips`, (c) => {
      const { year, page = '1', per_page = '20' } = c.req.query();
      const rows = getPayslips().map(({ row }) => row);
      const start = (Number(page) - 1) * Number(per_page);
      return ok(c, {
        payslips: rows.filter((row) => !year || row.year === Number(year)).slice(start, start + Number(per_page)),
      });
    });
    api.get(`/${role}/payslips/:id`, (c) => {
      const payslip = getPayslips().find(({ row }) => String(row.id) === c.req.param('id'));
      if (!payslip) return refuse(c, 404, 'Payslip not found');
      const { employeeId } = c.get('caller').account;
      const { id, ...employee } = [...people.teachers, ...people.staff].find((one) => one.id === employeeId) ?? {};
      return ok(c, { ...payslip.detail, employee: { ...employee, employee_id: id && `E-${id}`, position } });
    });
  }
}
