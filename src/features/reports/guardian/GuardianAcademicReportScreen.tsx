import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { EmptyState } from '@/components/EmptyState';
import { LoadedPage } from '@/components/LoadedPage';
import { MonthStepper } from '@/components/MonthStepper';
import { useChildLoad } from '@/core/account/useChildLoad';
import { currentMonth, monthKey } from '@/dates/calendar';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing, useTheme } from '@/theme';
import { academicReportService } from '../academicReportService';
import type { GuardianMonthReport } from '../academicReportTypes';
import { ReportScreen } from '../shared/ReportScreen';
import { reportDate } from '../shared/reportDates';
import { ClassReport } from './ClassReport';
import { SubjectReport } from './SubjectReport';

/** What the teachers wrote about the chosen child in a month. */
export function GuardianAcademicReportScreen() {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const [month, setMonth] = useState(currentMonth);
  const key = monthKey(month);
  const load = useChildLoad({ subject: key }, (child) =>
    academicReportService.getGuardianAcademicReport(key, child.id),
  );

  const renderReport = ({ report_date, my_class: classes, my_subject: subjects }: GuardianMonthReport) => {
    const date = reportDate(report_date, month);
    if (classes.length + subjects.length === 0) {
      return <EmptyState message={t('guardianAcademicReport.emptyMonth')} />;
    }
    return (
      <>
        {classes.length > 0 ? (
          <AppText role="heading" look="heading">
            {t('guardianAcademicReport.classTeacherSectionTitle')}
          </AppText>
        ) : null}
        {classes.map((report) => (
          <ClassReport key={report.id} report={report} date={date} month={month} />
        ))}
        {subjects.length > 0 ? (
          <AppText role="heading" look="heading">
            {t('guardianAcademicReport.subjectReportSectionTitle')}
          </AppText>
        ) : null}
        {subjects.map((report) => (
          <SubjectReport key={report.id} report={report} date={date} />
        ))}
      </>
    );
  };
  return (
    <ReportScreen title={t('guardianAcademicReport.title')} subtitle={load.child?.name} color={colors.primary}>
      <View style={styles.month}>
        <MonthStepper month={month} onMonthChange={setMonth} iconColor={colors.listIconTeal} />
      </View>
      <LoadedPage load={load} failedText={t('guardianAcademicReport.loadFailed')} color={colors.listIconTeal}>
        {renderReport}
      </LoadedPage>
    </ReportScreen>
  );
}

const styles = StyleSheet.create({ month: { padding: Spacing.md, paddingBottom: 0 } });
