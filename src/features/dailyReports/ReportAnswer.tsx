import CircleCheck from 'lucide-react-native/icons/circle-check';
import { AppText } from '@/components/AppText';
import { textOf } from '@/core/http/replies';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { inkOf, useTheme } from '@/theme';
import { formatDisplayDateTime } from './dailyReports';
import type { ReportDetailRecord } from './dailyReportTypes';
import { ReportSection } from './ReportSection';
import type { ReportPortal } from './reportPortals';

/** What the school has answered, as soon as it has. */
export function ReportAnswer({ portal, detail }: { portal: ReportPortal; detail: ReportDetailRecord }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const answer = textOf(detail.response);
  const answeredBy = textOf(detail.responded_by);
  if (!answer) return null;

  const color = colors.isDark ? colors.success : '#16A34A';
  const ink = { color: inkOf(color, colors) };
  const from = portal.showsAll
    ? [`${t('screens.from')}: ${answeredBy}`, formatDisplayDateTime(detail.responded_at)].filter(Boolean).join(' · ')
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
