import type { ReactElement } from 'react';
import { LoadedPage } from '@/components/LoadedPage';
import { useChildLoad } from '@/core/account/useChildLoad';
import type { RecordId } from '@/core/session/types';
import { useTheme } from '@/theme';
import type { ReportsParams } from '../routes';
import { ReportScreen } from '../shared/ReportScreen';

/** In both themes. */
export const GUARDIAN_HEADER_COLOR = '#1E1E1E';
export const TEAL = '#14B8A6';

type GuardianTermReportProps<Report> = {
  title: string;
  params: ReportsParams['GuardianExamReportDetail'];
  getReport: (termId: RecordId, studentId: RecordId) => Promise<Report>;
  failedText: string;
  /** Draws what has loaded. */
  children: (report: Report) => ReactElement;
};

/** One of the reports that the chosen child gets at the end of a term. */
export function GuardianTermReport<Report extends { term: { label: string } }>(props: GuardianTermReportProps<Report>) {
  const { title, params: { termId, termLabel } = {}, getReport, failedText, children } = props;
  const { colors } = useTheme();
  const load = useChildLoad({ subject: termId }, (child) => getReport(termId ?? '', child.id));
  return (
    <ReportScreen
      title={[title, load.data?.term.label || termLabel].filter(Boolean).join(' • ')}
      subtitle={load.child?.name}
      color={GUARDIAN_HEADER_COLOR}
      ids={[termId]}
    >
      <LoadedPage load={load} failedText={failedText} color={colors.listIconTeal}>
        {children}
      </LoadedPage>
    </ReportScreen>
  );
}
