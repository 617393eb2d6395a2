import { listOf, textOf } from '@/core/http/replies';
import { todayKey } from '@/dates/calendar';
import { parseMoment } from '@/dates/moments';
import type { RecipientsData } from './dailyReportService';
import type {
  DailyReport,
  DailyReportRecipient,
  DailyReportStatus,
  NewDailyReport,
  RecipientRecord,
  ReportDetailRecord,
  ReportRecord,
} from './dailyReportTypes';

/** The first that says something. */
export const firstText = (...values: unknown[]) => values.map(textOf).find(Boolean) ?? '';

const STATUSES: DailyReportStatus[] = ['Under Review', 'Reviewed', 'Acknowledged', 'Resolved'];

function normalizeReportStatus(status: unknown): DailyReportStatus {
  const written = textOf(status).toLowerCase();
  return STATUSES.find((known) => known.toLowerCase() === written) ?? 'Under Review';
}

const dayOf = ({ date, created_at }: ReportRecord) => firstText(date, textOf(created_at).split('T')[0]);

export const mapReportFromApi = (record: ReportRecord): DailyReport => ({
  id: record.id,
  title: firstText(record.title, record.subject),
  recipient: firstText(record.recipient_name, record.recipient),
  sender: firstText(record.sender_name, record.sender),
  description: firstText(record.description, record.message),
  date: dayOf(record),
  category: textOf(record.category),
  status: normalizeReportStatus(record.status),
});

/** The answer to a new report, with what was typed in place of what it lacks. */
export function mapCreatedReport(record: ReportRecord, typed: NewDailyReport, recipientName: string): DailyReport {
  const created = mapReportFromApi(record);
  return {
    ...created,
    title: created.title || typed.subject,
    recipient: created.recipient || recipientName,
    description: created.description || typed.message,
    date: created.date || todayKey(),
    category: created.category || typed.category,
  };
}

/** Lays what the detail says over what the list has said already. */
export const patchReportFromDetail = (report: DailyReport, detail: ReportDetailRecord): DailyReport => ({
  id: report.id,
  title: firstText(detail.title, detail.subject, report.title),
  recipient: firstText(detail.recipient_name, detail.recipient, report.recipient),
  sender: firstText(detail.sender_name, detail.sender, report.sender),
  description: firstText(detail.description, detail.full_message, report.description),
  date: firstText(detail.date, report.date),
  category: firstText(detail.category, report.category),
  status: normalizeReportStatus(detail.status || report.status),
});

/** Servers send the list by itself or under its name. */
export function parseDailyReportRecipients(data: RecipientsData): DailyReportRecipient[] {
  const rows = 'recipients' in data ? data.recipients : (data as RecipientRecord[]);
  return listOf(rows).map(({ id = '', slug, name, description }) => ({
    value: slug || id,
    name: firstText(name, slug, id),
    description: textOf(description),
  }));
}

/** When somebody answered, as the device writes it. */
export function formatDisplayDateTime(value: string | null | undefined): string {
  const text = textOf(value);
  const moment = parseMoment(text);
  if (!moment) return text.split('T')[0] ?? '';
  if (!text.includes('T')) return moment.toLocaleDateString();
  return moment.toLocaleString(undefined, {
    year: 'numeric',
    month: 'short',
    day: 'numeric',
    hour: '2-digit',
    minute: '2-digit',
  });
}
