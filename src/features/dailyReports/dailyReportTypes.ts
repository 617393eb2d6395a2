import { isList } from '@/core/reading/listOf';
import { field, idOf, record, rows, textOf, type ValueOf } from '@/core/reading/readers';
import type { RecordId } from '@/core/session/types';
import { schoolDay } from '@/dates/moments';

const readRecord = record({
  id: idOf,
  category: textOf,
  status: textOf,
  // Servers use one name or the other.
  title: textOf,
  subject: textOf,
  recipient_name: textOf,
  recipient: textOf,
  sender_name: textOf,
  sender: textOf,
  description: textOf,
  message: textOf,
  date: textOf,
  created_at: textOf,
  // Only a report that is asked for by itself has these.
  full_message: textOf,
  sender_role: textOf,
  response: textOf,
  responded_by: textOf,
  responded_at: textOf,
  attachments: rows(record({ id: idOf, url: textOf, name: textOf })),
});
/** A report as servers send it: in lists, by itself, and in answer to a new one. */
export type ReportRecord = ValueOf<typeof readRecord>;

export function readReport(sent: unknown) {
  const { title, subject, recipient_name, recipient, sender_name, sender, date, created_at, ...report } =
    readRecord(sent);
  return {
    ...report,
    title: title || subject,
    recipient: recipient_name || recipient,
    sender: sender_name || sender,
    description: report.description || report.message || report.full_message,
    date: schoolDay(date || created_at),
    attachments: report.attachments.filter(({ url }) => url),
  };
}
export type DailyReport = ValueOf<typeof readReport>;

export type DailyReportStatus = 'Under Review' | 'Reviewed' | 'Acknowledged' | 'Resolved';

/** What travels in `category`, in every language. */
export type DailyReportCategory = 'Suggestion' | 'Appreciation' | 'Complaint' | 'Request' | 'Lesson Plan';

const readRecipientFields = record({ id: idOf, slug: textOf, name: textOf, description: textOf });
export type RecipientRecord = ValueOf<typeof readRecipientFields>;

/** Somebody to whom reports can be sent. */
function readRecipient(sent: unknown) {
  const { id, slug, name, description } = readRecipientFields(sent);
  return { value: slug || id, name: name || slug || String(id), description };
}
export type DailyReportRecipient = ValueOf<typeof readRecipient>;

/** Servers send the list by itself or under its name. Nothing can be sent to whom they do not name. */
export const readRecipients = (sent: unknown) =>
  (isList(sent) ? rows(readRecipient)(sent) : field('recipients', rows(readRecipient))(sent)).filter(
    ({ value }) => value !== '',
  );

export type NewDailyReport = { category: DailyReportCategory; recipient: RecordId; subject: string; message: string };

/** A new report as far as it has been written. */
export type ReportDraft = {
  /** Tells one report from the next, however much of it is changed: when it was begun. */
  begunAt?: number;
  category?: DailyReportCategory;
  recipient?: DailyReportRecipient;
  subject: string;
  message: string;
};
