import { ScrollView } from 'react-native';
import type { OpenAttachment } from '@/components/attachments/DetailSheet';
import { useSheetClearance } from '@/components/BottomSheet';
import { LoadingView } from '@/components/LoadingView';
import { SheetHeader } from '@/components/SheetHeader';
import { StatusPill } from '@/components/StatusPill';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing, styleFactory, useTheme } from '@/theme';
import { CategoryTile } from './CategoryTile';
import { dailyReportService } from './dailyReportService';
import { addDetail } from './dailyReports';
import type { DailyReport } from './dailyReportTypes';
import { ReportFacts } from './ReportFacts';
import { statusPillOf } from './reportLooks';
import { type ReportPortal, tellFailure } from './reportPortals';

type ReportDetailProps = {
  portal: ReportPortal;
  /** As the list knows it. */
  report: DailyReport;
  /** Also called when the report has been closed meanwhile. */
  onLoaded: (report: DailyReport) => void;
  onOpenAttachment: OpenAttachment;
  onClose: () => void;
};

/** One report in full, with what the school has answered. */
export function ReportDetail({ portal, report: listed, onLoaded, onOpenAttachment, onClose }: ReportDetailProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const paddingBottom = useSheetClearance();
  const getReport = async () => {
    const full = addDetail(listed, await dailyReportService.getReport(portal.role, listed.id));
    onLoaded(full);
    return full;
  };
  const load = useKeyedLoad(String(listed.id), getReport, {
    onFailure: (error) => portal.tellsFailedLoads && tellFailure(portal, 'detail', error),
  });
  const report = load.data ?? listed;

  return (
    <>
      <SheetHeader mark={<CategoryTile category={report.category} />} title={report.title} onClose={onClose}>
        <StatusPill {...statusPillOf(report, colors, t)} style={styles.status} />
      </SheetHeader>
      <ScrollView bounces={false} contentContainerStyle={[styles.content, { paddingBottom }]}>
        {load.status === 'loading' ? (
          <LoadingView color={portal.color} text={portal.detailLoadingText && t(portal.detailLoadingText)} />
        ) : (
          <ReportFacts portal={portal} report={report} onOpenAttachment={onOpenAttachment} />
        )}
      </ScrollView>
    </>
  );
}

const createStyles = styleFactory(() => ({
  status: { alignSelf: 'flex-start' },
  content: { flexGrow: 1, gap: 12, padding: Spacing.md },
}));
