import { ExplainedError } from '@/core/http/apiErrors';
import { deliver } from '@/core/http/deliver';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useLoadAfterSending } from '@/core/http/useLoadAfterSending';
import { useSending } from '@/core/http/useSending';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { showAlert } from '@/platform/alert';
import { dailyReportService } from './dailyReportService';
import { toCreatedReport } from './dailyReports';
import type { NewDailyReport, ReportDraft } from './dailyReportTypes';
import { type ReportPortal, tellFailure } from './reportPortals';

/** The reports that the user has sent, and the way to send another one. `place` names them for drafts and deliveries. */
export function useOwnReports(portal: ReportPortal, place: string) {
  const { t, language } = useAppTranslation();
  const { isLoading: isSending, send } = useSending(place);
  const getReports = () => dailyReportService.getMyReports(portal.role);
  const list = useKeyedLoad(portal.followsLanguage ? `${portal.role} in ${language}` : portal.role, getReports, {
    onFailure(error) {
      // What the school refuses to show is only said where the list would be.
      if (portal.tellsFailedLoads && !(error instanceof ExplainedError)) tellFailure(portal, 'list', error);
    },
    ...useLoadAfterSending(place),
  });

  /** Else it may lack the last report, which would then pass for the next one. */
  const isListNewest = list.status === 'ready' && !list.hasFailed;

  const post = async (report: NewDailyReport, recipientName = '') => {
    const answer = await dailyReportService.createReport(portal.role, report);
    const created = toCreatedReport(answer.data, report, recipientName);
    if (created.id) list.change((reports) => [created, ...reports]);
    return answer;
  };

  const submit = (report: NewDailyReport, { begunAt, recipient }: ReportDraft, onAccepted: () => void) =>
    send(async () => {
      try {
        const { message } = await deliver({
          key: `${place}/${begunAt}`,
          content: report,
          getKnown: async () => ((isListNewest && list.data) || (await getReports())).map(({ id }) => String(id)),
          send: () => post(report, recipient?.name),
          isDone: async (sent, known) =>
            (await getReports()).some(({ id, category }) => !known?.includes(String(id)) && category === sent.category),
        });
        onAccepted();
        showAlert(t('common.success'), message || t(portal.acceptedText));
      } catch (error) {
        tellFailure(portal, 'newReport', error);
      }
    });

  return { list, isSending, submit };
}
