import { isAxiosError } from 'axios';
import { useRef } from 'react';
import { showFailure } from '@/components/showFailure';
import { ExplainedError, plainText } from '@/core/http/apiErrors';
import { confirm } from '@/core/http/replies';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useSending } from '@/core/http/useSending';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { dailyReportService } from './dailyReportService';
import { mapCreatedReport } from './dailyReports';
import type { DailyReport, NewDailyReport } from './dailyReportTypes';
import { isFoundIn, isSameReport, mayHaveArrived, type ReportAttempt } from './reportAttempts';
import { getReports, type ReportPortal } from './reportPortals';

/** The reports that the user has sent, and the way to send another one: exactly once. */
export function useOwnReports(portal: ReportPortal) {
  const { t, language } = useAppTranslation();
  const { isLoading: isSending, send } = useSending();
  /** All that the school has, as far as the newest load tells; nothing while a report may be missing there. */
  const known = useRef<DailyReport[]>(undefined);
  const newestLoad = useRef(0);
  /** The last report that went out, if nobody knows what became of it. */
  const unanswered = useRef<ReportAttempt>(undefined);

  const fetchReports = async (last?: DailyReport[]) => {
    newestLoad.current += 1;
    const thisLoad = newestLoad.current;
    const reports = await getReports(portal, last);
    if (thisLoad === newestLoad.current) known.current = reports;
    return reports;
  };
  const list = useKeyedLoad(portal.followsLanguage ? `${portal.role} in ${language}` : portal.role, fetchReports, {
    onFailure(error) {
      // What the school refuses to show is only said where the list would be.
      const isTold = portal.tellsFailedLoads && !isSending && !(error instanceof ExplainedError);
      if (isTold) showFailure(error, 'staff.dailyReport.loadFailed');
    },
  });

  const loadAfterSending = () => {
    known.current = undefined;
    return list.refresh();
  };
  const hasArrived = async (attempt: ReportAttempt) => {
    await loadAfterSending();
    return !!known.current && isFoundIn(known.current, attempt);
  };

  const submit = (report: NewDailyReport, recipientName: string, onAccepted: () => void) =>
    send(async () => {
      const accept = (message?: string) => {
        unanswered.current = undefined;
        onAccepted();
        showAlert(t('common.success'), plainText(message) || t(portal.acceptedText));
      };
      const last = unanswered.current;
      const isSecondTry = !!last && isSameReport(last.report, report);
      const attempt = isSecondTry ? last : { report, before: known.current };
      // The first one may have arrived since.
      if (isSecondTry && (await hasArrived(attempt))) return accept();
      try {
        const { message, data } = await confirm(dailyReportService.createReport(portal.role, report));
        accept(message);
        if (portal.showsNewAtOnce && data?.id) {
          list.change((reports) => [mapCreatedReport(data, report, recipientName), ...reports]);
        }
        void loadAfterSending();
      } catch (error) {
        unanswered.current = mayHaveArrived(error) ? attempt : undefined;
        if (unanswered.current && (await hasArrived(attempt))) return accept();
        const isUntold = portal.hidesRejections && isAxiosError(error) && error.response;
        showFailure(isUntold ? new ExplainedError() : error, portal.failedText);
      }
    });

  return { list, isSending, submit };
}
