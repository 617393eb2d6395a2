import type { RecordId } from '@/core/session/types';

type Text = string | null;

/** A report as lists and answers to a new one give it. Some servers use the second name of a field. */
export type ReportRecord = {
  id: RecordId;
  title?: Text;
  subject?: Text;
  recipient_name?: Text;
  recipient?: Text;
  sender_name?: Text;
  sender?: Text;
  description?: Text;
  message?: Text;
  /** "2026-03-02" */
  date?: Text;
  created_at?: Text;
  category?: Text;
  status?: Text;
};

export type ReportAttachmentRecord = { id?: RecordId; url?: Text; name?: Text };

export type ReportDetailRecord = Partial<ReportRecord> & {
  sender_role?: Text;
  full_message?: Text;
  response?: Text;
  responded_by?: Text;
  responded_at?: Text;
  attachments?: (ReportAttachmentRecord | null)[] | null;
};

export type RecipientRecord = { id?: RecordId; slug?: Text; name?: Text; description?: Text };

/** One report as a card shows it. */
export type DailyReport = {
  id: RecordId;
  title: string;
  recipient: string;
  sender: string;
  description: string;
  date: string;
  category: string;
  status: DailyReportStatus;
};

export type DailyReportStatus = 'Under Review' | 'Reviewed' | 'Acknowledged' | 'Resolved';

/** What travels in `category`, in every language. */
export type DailyReportCategory = 'Suggestion' | 'Appreciation' | 'Complaint' | 'Request' | 'Lesson Plan';

/** Somebody to whom reports can be sent. */
export type DailyReportRecipient = { value: RecordId; name: string; description: string };

export type NewDailyReport = { category: DailyReportCategory; recipient: RecordId; subject: string; message: string };

/** A new report as far as it has been written. */
export type ReportDraft = {
  category?: DailyReportCategory;
  recipient?: DailyReportRecipient;
  subject: string;
  message: string;
};
