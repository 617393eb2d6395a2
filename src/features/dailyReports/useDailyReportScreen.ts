import { useState } from 'react';
import { useFormSheet } from '@/components/useFormSheet';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { isSameId } from '@/core/session/ids';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { dailyReportService } from './dailyReportService';
import type { DailyReport, NewDailyReport, ReportDraft } from './dailyReportTypes';
import { type ReportPortal, tellFailure } from './reportPortals';
import { useOwnReports } from './useOwnReports';

export function useDailyReportScreen(portal: ReportPortal) {
  const { t } = useAppTranslation();
  const place = `dailyReport/${portal.role}`;
  const { list, isSending, submit } = useOwnReports(portal, place);
  const [openReport, setOpenReport] = useState<DailyReport>();
  const form = useFormSheet(place, isSending);

  const [recipientVisit, setRecipientVisit] = useState(0);
  const fetchRecipients = async () => {
    const recipients = await dailyReportService.getRecipients(portal.role);
    if (portal.keepsRecipients && recipients.length === 0) {
      showAlert(t('common.error'), t('screens.noRecipientsAvailable'));
    }
    return recipients;
  };
  const recipients = useKeyedLoad(portal.role, fetchRecipients, {
    visit: recipientVisit,
    getsOld: false,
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
    noteDetail: (report: DailyReport) =>
      list.change((reports) => reports.map((one) => (isSameId(one.id, report.id) ? report : one))),
    form,
    recipients,
    openForm() {
      form.open();
      if (!portal.keepsRecipients || !recipients.data?.length) setRecipientVisit((last) => last + 1);
    },
    submit: (report: NewDailyReport, draft: ReportDraft) => submit(report, draft, form.forget),
  };
}
