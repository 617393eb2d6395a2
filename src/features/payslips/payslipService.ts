import { apiPath, client } from '@/core/http/client';
import type { ApiResponse, RecordId } from '@/core/session/types';
import type { Payslip, PayslipDetail } from './payslipTypes';

export type PaidRole = 'teacher' | 'staff';

export const payslipService = {
  /** Without a year: those of all years. */
  async getPayslips(role: PaidRole, year?: number): Promise<ApiResponse<{ payslips?: Payslip[] }>> {
    const { data } = await client.get(`/${role}/payslips`, { params: year && { page: 1, per_page: 20, year } });
    return data;
  },
  async getPayslipDetail(role: PaidRole, id: RecordId): Promise<ApiResponse<PayslipDetail>> {
    const { data } = await client.get(apiPath`/${role}/payslips/${id}`);
    return data;
  },
};
