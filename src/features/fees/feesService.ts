import { apiPath, client } from '@/core/http/client';
import type { ApiResponse, RecordId } from '@/core/session/types';
import type { FeeInvoice, FeePayment, PaymentMethod, PaymentOption, PaymentSubmission } from './feeTypes';

/** A receipt travels with its payment, over whatever network there is. */
const SUBMIT_TIMEOUT_MS = 120_000;

export const feesAPI = {
  /** What is open, though the reply may also hold invoices that are paid or being verified. */
  async getInvoices(studentId: RecordId): Promise<ApiResponse<{ invoices?: FeeInvoice[] }>> {
    const { data } = await client.get(apiPath`/students/${studentId}/invoices`, { params: { status: 'pending' } });
    return data;
  },
  async getPaymentHistory(studentId: RecordId): Promise<ApiResponse<{ payments?: FeePayment[] }>> {
    const params = { status: 'all', per_page: 10, page: 1 };
    const { data } = await client.get(apiPath`/students/${studentId}/payments/history`, { params });
    return data;
  },
  async getPaymentMethods(): Promise<ApiResponse<{ payment_methods?: PaymentMethod[] }>> {
    const { data } = await client.get('/payment-methods', { params: { active_only: true } });
    return data;
  },
  async getPaymentOptions(): Promise<ApiResponse<{ payment_options?: PaymentOption[] }>> {
    const { data } = await client.get('/payment-options');
    return data;
  },
  /** Never repeated by itself: the school may have taken a payment whose answer was lost. */
  async submitPayment(studentId: RecordId, payment: PaymentSubmission): Promise<ApiResponse> {
    const path = apiPath`/students/${studentId}/payments/submit`;
    const { data } = await client.post(path, payment, { timeout: SUBMIT_TIMEOUT_MS });
    return data;
  },
};
