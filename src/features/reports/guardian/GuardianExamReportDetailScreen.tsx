import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { EmptyState } from '@/components/EmptyState';
import { StatusPill } from '@/components/StatusPill';
import { parseDay } from '@/dates/calendar';
import { formatDateDotDMY } from '@/dates/writtenDates';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { ScreenProps } from '@/routing/defineRoutes';
import { styleFactory, useTheme } from '@/theme';
import type { TermExamReport } from '../reportCardTypes';
import type { ReportsParams } from '../routes';
import { GradePill } from '../shared/GradePill';
import { getGrade } from '../shared/gradeScale';
import { ResultHeading, ResultRow } from '../shared/ResultRow';
import { GuardianTermReport, TEAL } from './GuardianTermReport';
import { guardianReportCardService } from './guardianReportCardService';

const writeWhole = (percentage: number) => `${Math.round(percentage)}%`;
const writeTenths = (percentage: number) => `${percentage.toFixed(1)}%`;

/** A child's marks at the end of a term. */
export function GuardianExamReportDetailScreen({ route }: ScreenProps<ReportsParams, 'GuardianExamReportDetail'>) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);

  const renderRow = (
    label: string,
    percentage: number | undefined,
    write: (percentage: number) => string,
    key?: string,
  ) => (
    <ResultRow key={key} label={label} percentage={percentage === undefined ? '—' : write(percentage)} isFirst={!key}>
      <GradePill letter={getGrade(percentage).letter} color={TEAL} isBareWhenEmpty />
    </ResultRow>
  );
  const renderReport = ({ term, subjects, ...report }: TermExamReport) => {
    if (subjects.length === 0) {
      return <EmptyState message={t('reportCard.guardianExamEmpty', 'No exam subjects for this term yet.')} />;
    }
    const date = parseDay(term.report_date);
    return (
      <>
        <Card>
          <ResultHeading title={t('reportCard.examReport')} />
          <View style={styles.origin}>
            <StatusPill label={t('guardianAcademicReport.fromTeacher')} color={TEAL} />
            <AppText look="detail">{date ? formatDateDotDMY(date) : '—'}</AppText>
          </View>
          {subjects.map((row) => renderRow(row.subject_name, row.percentage, writeWhole, String(row.subject_id)))}
        </Card>
        <Card>{renderRow(t('studentReportCard.average'), report.average_percentage, writeTenths)}</Card>
        {report.attendance_percentage === undefined ? null : (
          <Card>{renderRow(t('studentReportCard.attendance'), report.attendance_percentage, writeWhole)}</Card>
        )}
      </>
    );
  };
  return (
    <GuardianTermReport
      title={t('reportCard.examReport')}
      params={route.params}
      getReport={guardianReportCardService.getExamReport}
      failedText={t('reportCard.guardianExamLoadError', 'Could not load exam report.')}
    >
      {renderReport}
    </GuardianTermReport>
  );
}

const createStyles = styleFactory(() => ({
  origin: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12, marginBottom: 8 },
}));
