import { ScrollView } from 'react-native';
import type { OpenAttachment } from '@/components/attachments/DetailSheet';
import { useSheetClearance } from '@/components/BottomSheet';
import { LoadingView } from '@/components/LoadingView';
import { SheetHeader } from '@/components/SheetHeader';
import { StatusPill } from '@/components/StatusPill';
import { dataOf } from '@/core/http/replies';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing, styleFactory, useTheme } from '@/theme';
import { CategoryTile } from './CategoryTile';
import { dailyReportService } from './dailyReportService';
import { patchReportFromDetail } from './dailyReports';
import type { DailyReport, ReportDetailRecord } from './dailyReportTypes';
import { ReportFacts } from './ReportFacts';
import { statusPillOf } from './reportLooks';
import { type ReportPortal, tellFailure } from './reportPortals';

type ReportDetailProps = {
  portal: ReportPortal;
  /** As the list knows it. */
  report: DailyReport;
  /** Also called when the report has been closed meanwhile. */
  onLoaded: (id: RecordId, detail: ReportDetailRecord) => void;
  onOpenAttachment: OpenAttachment;
  onClose: () => void;
};

/** One report in full, with what the school has answered. */
export function ReportDetail({ portal, report: listed, onLoaded, onOpenAttachment, onClose }: ReportDetailProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const paddingBottom = useSheetClearance();
  const getDetail = async () => {
    const detail = await dataOf(dailyReportService.getReportDetail(portal.role, listed.id));
    onLoaded(listed.id, detail);
    return detail;
  };
  const load = useKeyedLoad(String(listed.id), getDetail, {
    onFailure: (error) => portal.tellsFailedLoads && tellFailure(portal, 'detail', error),
  });
  const detail = load.data ?? {};
  const report = patchReportFromDetail(listed, detail);

  return (
    <>
      <SheetHeader mark={<CategoryTile category={report.category} />} title={report.title} onClose={onClose}>
        <StatusPill {...statusPillOf(report.status, colors, t)} style={styles.status} />
      </SheetHeader>
      <ScrollView bounces={false} contentContainerStyle={[styles.content, { paddingBottom }]}>
        {load.status === 'loading' ? (
          <LoadingView color={portal.color} text={portal.detailLoadingText && t(portal.detailLoadingText)} />
        ) : (
          <ReportFacts portal={portal} report={report} detail={detail} onOpenAttachment={onOpenAttachment} />
        )}
      </ScrollView>
    </>
  );
}

const createStyles = styleFactory(() => ({
  status: { alignSelf: 'flex-start' },
  content: { flexGrow: 1, gap: 12, padding: Spacing.md },
}));
