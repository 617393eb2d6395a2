import { useState } from 'react';
import { useFormSheet } from '@/components/useFormSheet';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { isSameId } from '@/core/session/ids';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { patchReportFromDetail } from './dailyReports';
import type { DailyReport, NewDailyReport, ReportDetailRecord } from './dailyReportTypes';
import { getRecipients, type ReportPortal, tellFailure } from './reportPortals';
import { useOwnReports } from './useOwnReports';

export function useDailyReportScreen(portal: ReportPortal) {
  const { t } = useAppTranslation();
  const { list, isSending, submit } = useOwnReports(portal);
  const [openReport, setOpenReport] = useState<DailyReport>();
  const form = useFormSheet(`dailyReport/${portal.role}`, isSending);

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
    openForm() {
      form.open();
      if (!portal.keepsRecipients || !recipients.data?.length) setRecipientVisit((last) => last + 1);
    },
    submit: (report: NewDailyReport, recipientName: string) => submit(report, recipientName, form.forget),
  };
}
