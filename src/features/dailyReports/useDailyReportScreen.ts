import { useState } from 'react';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { patchReportFromDetail } from './dailyReports';
import type { DailyReport, NewDailyReport, ReportDetailRecord, ReportDraft } from './dailyReportTypes';
import { getRecipients, type ReportPortal, tellFailure } from './reportPortals';
import { useOwnReports } from './useOwnReports';

export function useDailyReportScreen(portal: ReportPortal) {
  const { t } = useAppTranslation();
  const { list, isSending, submit } = useOwnReports(portal);
  const [openReport, setOpenReport] = useState<DailyReport>();
  /** It is drawn anew at each opening, with the draft that was left in it. */
  const [form, setForm] = useState<{ number: number; isOpen: boolean; draft?: ReportDraft }>({
    number: 0,
    isOpen: false,
  });
  const closeForm = (draft?: ReportDraft) => setForm(({ number }) => ({ number, isOpen: false, draft }));

  const [recipientVisit, setRecipientVisit] = useState(0);
  const fetchRecipients = async () => {
    const recipients = await getRecipients(portal);
    if (portal.keepsRecipients && recipients.length === 0) {
      showAlert(t('common.error'), t('screens.noRecipientsAvailable'));
    }
    return recipients;
  };
  const recipients = useKeyedLoad(portal.role, fetchRecipients, {
    visit: recipientVisit,
    onFailure: (error) => tellFailure(portal, 'recipients', error),
  });

  return {
    list,
    openReport,
    setOpenReport,
    closeReport() {
      setOpenReport(undefined);
      void list.reload();
    },
    /** Also when the report has been closed meanwhile. */
    noteDetail: (id: RecordId, detail: ReportDetailRecord) =>
      list.change((reports) => reports.map((one) => (isSameId(one.id, id) ? patchReportFromDetail(one, detail) : one))),
    form,
    recipients,
    isSending,
    openForm() {
      setForm(({ number, draft }) => ({ number: number + 1, isOpen: true, draft }));
      if (!portal.keepsRecipients || !recipients.data?.length) setRecipientVisit((last) => last + 1);
    },
    /** What is on its way may still come back. */
    closeForm: (draft?: ReportDraft) => !isSending && closeForm(draft),
    submit: (report: NewDailyReport, recipientName: string) => submit(report, recipientName, () => closeForm()),
  };
}
