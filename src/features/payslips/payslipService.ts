import { apiPath } from '@/core/http/apiPath';
import { ask } from '@/core/http/ask';
import { field, requiredRows } from '@/core/reading/readers';
import type { RecordId } from '@/core/session/types';
import { readPayslip, readPayslipDetail } from './payslipTypes';

export type PaidRole = 'teacher' | 'staff';

export const payslipService = {
  /** Without a year: those of all years. */
  getPayslips: (role: PaidRole, year?: number) =>
    ask(`/${role}/payslips`, field('payslips', requiredRows(readPayslip)), {
      params: year && { page: 1, per_page: 20, year },
    }),
  getPayslipDetail: (role: PaidRole, id: RecordId) => ask(apiPath`/${role}/payslips/${id}`, readPayslipDetail),
};
