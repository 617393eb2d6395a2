import { isAxiosError } from 'axios';
import { apiPath, client } from '@/core/http/client';
import type { ApiResponse, RecordId } from '@/core/session/types';
import type { NewDailyReport, RecipientRecord, ReportDetailRecord, ReportRecord } from './dailyReportTypes';

export type ReportingRole = 'teacher' | 'staff' | 'admin';

type ReportsReply = ApiResponse<{ reports?: (ReportRecord | null)[] }>;
type RecipientList = (RecipientRecord | null)[];
export type RecipientsData = RecipientList | { recipients?: RecipientList };

const NOTHING = { success: true, data: { reports: [], recipients: [] } };

/** Schools without daily reports answer administrators with 404. */
async function read(role: ReportingRole, path: string, params?: object) {
  try {
    const { data } = await client.get(path, { params });
    return data;
  } catch (error) {
    if (role === 'admin' && isAxiosError(error) && error.response?.status === 404) return NOTHING;
    throw error;
  }
}

/** The reports of whoever is signed in. */
export const dailyReportService = {
  getMyReports: (role: ReportingRole): Promise<ReportsReply> =>
    read(role, `/${role}/daily-reports/my-reports`, { page: 1, per_page: 10 }),
  getRecipients: (role: ReportingRole): Promise<ApiResponse<RecipientsData>> =>
    read(role, `/${role}/daily-reports/recipients`),
  async getReportDetail(role: ReportingRole, id: RecordId): Promise<ApiResponse<ReportDetailRecord>> {
    const { data } = await client.get(apiPath`/${role}/daily-reports/${id}`);
    return data;
  },
  async createReport(role: ReportingRole, report: NewDailyReport): Promise<ApiResponse<ReportRecord>> {
    const { data } = await client.post(`/${role}/daily-reports`, report, { isSentOnce: true });
    return data;
  },
};
