import { fillGaps } from '@/core/http/fillGaps';
import { todayKey } from '@/dates/calendar';
import { type DailyReport, type DailyReportStatus, type NewDailyReport, readReport } from './dailyReportTypes';

const STATUSES: DailyReportStatus[] = ['Under Review', 'Reviewed', 'Acknowledged', 'Resolved'];

export const statusOf = ({ status }: DailyReport): DailyReportStatus =>
  STATUSES.find((known) => known.toLowerCase() === status.toLowerCase()) ?? 'Under Review';

/** The answer to a new report, with what was typed in place of what it lacks. */
export const toCreatedReport = (answer: unknown, typed: NewDailyReport, recipient: string): DailyReport => {
  const { subject: title, message: description, category } = typed;
  return fillGaps(readReport(answer), { title, description, category, recipient, date: todayKey() });
};

/** Lays what a report says by itself over what the list has said already. */
export const addDetail = (listed: DailyReport, detail: DailyReport): DailyReport => ({
  ...fillGaps(detail, listed),
  id: listed.id,
});
