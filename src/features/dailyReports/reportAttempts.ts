import { isAxiosError } from 'axios';
import { isNetworkError } from '@/core/http/apiErrors';
import { isSameId } from '@/core/session/ids';
import { todayKey } from '@/dates/calendar';
import type { DailyReport, NewDailyReport } from './dailyReportTypes';

/** A report that went out, with those that the school had before; nothing where that was not known. */
export type ReportAttempt = { report: NewDailyReport; before: DailyReport[] | undefined };

export const isSameReport = (a: NewDailyReport, b: NewDailyReport) => JSON.stringify(a) === JSON.stringify(b);

/** Without an answer the school may have the report all the same, and also when a server failed on the way back. */
export const mayHaveArrived = (error: unknown) =>
  isNetworkError(error) || (isAxiosError(error) && (error.response?.status ?? 0) >= 500);

/** Where nobody knows what was there before, only the very same words of today count. */
export function isFoundIn(reports: DailyReport[], { report, before }: ReportAttempt) {
  const isNew = ({ id, date, description }: DailyReport) =>
    before ? !before.some((one) => isSameId(one.id, id)) : date === todayKey() && description.trim() === report.message;
  return reports.some((one) => one.title.trim() === report.subject && one.category === report.category && isNew(one));
}
