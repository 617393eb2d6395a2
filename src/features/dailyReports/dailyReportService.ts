import { apiPath } from '@/core/http/apiPath';
import { ask, post } from '@/core/http/ask';
import { field, requiredRows } from '@/core/reading/readers';
import type { RecordId } from '@/core/session/types';
import { type NewDailyReport, readRecipients, readReport } from './dailyReportTypes';

export type ReportingRole = 'teacher' | 'staff' | 'admin';

/** Schools without daily reports answer administrators with 404. */
const optionsOf = (role: ReportingRole) => (role === 'admin' ? { none: [], isNoneAt404: true } : {});

/** The reports of whoever is signed in. */
export const dailyReportService = {
  getMyReports: (role: ReportingRole) =>
    ask(`/${role}/daily-reports/my-reports`, field('reports', requiredRows(readReport)), {
      params: { page: 1, per_page: 10 },
      ...optionsOf(role),
    }),
  getRecipients: (role: ReportingRole) => ask(`/${role}/daily-reports/recipients`, readRecipients, optionsOf(role)),
  getReport: (role: ReportingRole, id: RecordId) => ask(apiPath`/${role}/daily-reports/${id}`, readReport),
  createReport: (role: ReportingRole, report: NewDailyReport) =>
    post(`/${role}/daily-reports`, report, { isSentOnce: true }),
};
