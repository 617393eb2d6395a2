import { Card } from '@/components/Card';
import { listOf } from '@/core/http/replies';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { ScreenProps } from '@/routing/defineRoutes';
import type { ReportsParams } from '../routes';
import { GradePill } from '../shared/GradePill';
import { getGrade, readPercentage } from '../shared/gradeScale';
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
          {listOf(sections).map(({ id, title, items }) => (
            <Card key={id}>
              <ResultHeading title={title ?? ''} />
              {listOf(items).map((item) => {
                const percentage = readPercentage(item.percentage);
                return (
                  <ResultRow
                    key={item.id}
                    label={item.label ?? ''}
                    percentage={percentage === null ? '—' : `${percentage}%`}
                  >
                    <GradePill letter={getGrade(percentage).letter} color={TEAL} />
                  </ResultRow>
                );
              })}
            </Card>
          ))}
        </>
      )}
    </GuardianTermReport>
  );
}
