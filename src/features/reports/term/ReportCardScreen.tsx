import { LoadedPage } from '@/components/LoadedPage';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTheme } from '@/theme';
import { ReportItemSection } from '../shared/ReportItemSection';
import { ReportScreen } from '../shared/ReportScreen';
import { useReportCardHome } from './useReportCardHome';

/** A teacher chooses what to report at the end of a term. */
export function ReportCardScreen() {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const { load, subjects, classes } = useReportCardHome();
  return (
    <ReportScreen title={t('reportCard.title')}>
      <LoadedPage load={load} color={colors.listIconTeal}>
        {() => (
          <>
            <ReportItemSection
              title={t('reportCard.examReport')}
              emptyText={t('reportCard.noExamSubjects')}
              items={subjects}
            />
            <ReportItemSection
              title={t('reportCard.behaviourReport')}
              emptyText={t('reportCard.noBehaviourClasses')}
              items={classes}
            />
          </>
        )}
      </LoadedPage>
    </ReportScreen>
  );
}

/** Only the subjects. */
export function TeacherExamReportSubjectsScreen() {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const { load, subjects } = useReportCardHome();
  return (
    <ReportScreen title={t('reportCard.examReport')}>
      <LoadedPage load={load} color={colors.listIconTeal}>
        {() => (
          <ReportItemSection
            title={t('reportCard.selectSubject')}
            emptyText={t('reportCard.noExamSubjects')}
            items={subjects}
          />
        )}
      </LoadedPage>
    </ReportScreen>
  );
}
