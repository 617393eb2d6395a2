import CircleCheck from 'lucide-react-native/icons/circle-check';
import { AppText } from '@/components/AppText';
import { formatDisplayDateTime } from '@/dates/formatDisplayDateTime';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { inkOf, useTheme } from '@/theme';
import type { DailyReport } from './dailyReportTypes';
import { ReportSection } from './ReportSection';
import type { ReportPortal } from './reportPortals';

/** What the school has answered, as soon as it has. */
export function ReportAnswer({ portal, report }: { portal: ReportPortal; report: DailyReport }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const { response: answer, responded_by: answeredBy, responded_at: answeredAt } = report;
  if (!answer) return null;

  const color = colors.isDark ? colors.success : '#16A34A';
  const ink = { color: inkOf(color, colors) };
  const from = portal.showsAll
    ? [`${t('screens.from')}: ${answeredBy}`, formatDisplayDateTime(answeredAt)].filter(Boolean).join(' · ')
    : `- ${answeredBy}`;
  return (
    <ReportSection Icon={CircleCheck} title={t('screens.response')} color={color} backgroundColor={colors.successBg}>
      <AppText look="body" style={ink}>
        {answer}
      </AppText>
      {answeredBy ? (
        <AppText look="detail" style={ink}>
          {from}
        </AppText>
      ) : null}
    </ReportSection>
  );
}
