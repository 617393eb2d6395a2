import { ExplainedError, isUnanswered, plainText } from '@/core/http/apiErrors';
import { confirm } from '@/core/http/replies';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useSending } from '@/core/http/useSending';
import { isSameId } from '@/core/session/ids';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { dailyReportService } from './dailyReportService';
import { mapCreatedReport } from './dailyReports';
import type { DailyReport, NewDailyReport } from './dailyReportTypes';
import { getReports, type ReportPortal, tellFailure } from './reportPortals';

/** The reports that the user has sent, and the way to send another one. */
export function useOwnReports(portal: ReportPortal) {
  const { t, language } = useAppTranslation();
  const { isLoading: isSending, send } = useSending();
  const list = useKeyedLoad(
    portal.followsLanguage ? `${portal.role} in ${language}` : portal.role,
    (last: DailyReport[] | undefined) => getReports(portal, last),
    {
      onFailure(error) {
        // What the school refuses to show is only said where the list would be.
        if (portal.tellsFailedLoads && !(error instanceof ExplainedError)) tellFailure(portal, 'list', error);
      },
    },
  );

  /** Without an answer the school may have the report all the same: then the list has grown by it. */
  const hasArrived = async ({ subject, category }: NewDailyReport) => {
    // As it was drawn when the report went out.
    const before = list.data;
    if (!before) return false;
    const reports = await getReports(portal, before).catch(() => before);
    list.change(() => reports);
    const added = reports.filter(({ id }) => !before.some((one) => isSameId(one.id, id)));
    return added.some((one) => one.title === subject && one.category === category);
  };

  const submit = (report: NewDailyReport, recipientName: string, onAccepted: () => void) =>
    send(async () => {
      const accept = (message?: string) => {
        onAccepted();
        showAlert(t('common.success'), plainText(message) || t(portal.acceptedText));
      };
      try {
        const { message, data } = await confirm(dailyReportService.createReport(portal.role, report));
        accept(message);
        if (portal.showsNewAtOnce && data?.id) {
          list.change((reports) => [mapCreatedReport(data, report, recipientName), ...reports]);
        }
        void list.refresh();
      } catch (error) {
        if (isUnanswered(error) && (await hasArrived(report))) return accept();
        tellFailure(portal, 'newReport', error);
      }
    });

  return { list, isSending, submit };
}
