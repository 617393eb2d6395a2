import { apiPath, client } from '@/core/http/client';
import type { ApiResponse, RecordId } from '@/core/session/types';
import type { Payslip, PayslipDetail } from './payslipTypes';

type PayslipList = ApiResponse<{ payslips?: Payslip[] }>;

export const payslipService = {
  /** Those of all years. */
  async getPayslips(): Promise<PayslipList> {
    const { data } = await client.get('/teacher/payslips');
    return data;
  },
  async getPayslipDetail(id: RecordId): Promise<ApiResponse<PayslipDetail>> {
    const { data } = await client.get(apiPath`/teacher/payslips/${id}`);
    return data;
  },
  async getStaffPayslips(year: number): Promise<PayslipList> {
    const { data } = await client.get('/staff/payslips', { params: { page: 1, per_page: 20, year } });
    return data;
  },
  async getStaffPayslipDetail(id: RecordId): Promise<ApiResponse<PayslipDetail>> {
    const { data } = await client.get(apiPath`/staff/payslips/${id}`);
    return data;
  },
};
