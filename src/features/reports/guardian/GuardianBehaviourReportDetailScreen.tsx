import { Card } from '@/components/Card';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { ScreenProps } from '@/routing/defineRoutes';
import type { ReportsParams } from '../routes';
import { GradePill } from '../shared/GradePill';
import { getGrade } from '../shared/gradeScale';
import { ResultHeading, ResultRow } from '../shared/ResultRow';
import { GuardianTermReport, TEAL } from './GuardianTermReport';
import { guardianReportCardService } from './guardianReportCardService';

/** How a child behaved in a term. */
export function GuardianBehaviourReportDetailScreen({
  route,
}: ScreenProps<ReportsParams, 'GuardianBehaviourReportDetail'>) {
  const { t } = useAppTranslation();
  return (
    <GuardianTermReport
      title={t('reportCard.behaviourReport')}
      params={route.params}
      getReport={guardianReportCardService.getBehaviourReport}
      failedText={t('reportCard.guardianBehaviourLoadError')}
    >
      {({ sections }) => (
        <>
          {sections.map(({ id, title, items }) => (
            <Card key={id}>
              <ResultHeading title={title} />
              {items.map(({ id, label, percentage }) => (
                <ResultRow key={id} label={label} percentage={percentage === undefined ? '—' : `${percentage}%`}>
                  <GradePill letter={getGrade(percentage).letter} color={TEAL} />
                </ResultRow>
              ))}
            </Card>
          ))}
        </>
      )}
    </GuardianTermReport>
  );
}
