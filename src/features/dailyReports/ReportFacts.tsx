import BookOpen from 'lucide-react-native/icons/book-open';
import CalendarDays from 'lucide-react-native/icons/calendar-days';
import Paperclip from 'lucide-react-native/icons/paperclip';
import User from 'lucide-react-native/icons/user';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import type { OpenAttachment } from '@/components/attachments/DetailSheet';
import type { IconDrawing } from '@/components/IconDrawing';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTheme } from '@/theme';
import type { DailyReport } from './dailyReportTypes';
import { ReportAnswer } from './ReportAnswer';
import { ReportAttachment } from './ReportAttachment';
import { ReportSection } from './ReportSection';
import { lookOfCategory } from './reportLooks';
import type { ReportPortal } from './reportPortals';

type ReportFactsProps = { portal: ReportPortal; report: DailyReport; onOpenAttachment: OpenAttachment };

/** What was reported, by whom, to whom and when, and what came back. */
export function ReportFacts({ portal, report, onOpenAttachment }: ReportFactsProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const { color, backgroundColor } = lookOfCategory(report.category, colors, t);
  const { sender, sender_role: role, attachments: files } = report;

  const renderFact = (Icon: IconDrawing, title: string, text: string) => (
    <ReportSection Icon={Icon} title={title} color={color} backgroundColor={backgroundColor} style={styles.fact}>
      <AppText look="label">{text}</AppText>
    </ReportSection>
  );
  const renderFile = ({ id, url, name }: DailyReport['attachments'][number], index: number) => (
    // Nothing says that ids differ.
    <ReportAttachment key={`${id} ${index}`} url={url} name={name || url} onOpen={onOpenAttachment} />
  );
  return (
    <>
      {portal.showsAll && sender ? (
        <ReportSection Icon={User} title={t('screens.from')} color={colors.textSecondary}>
          <AppText look="label">{[sender, role].filter(Boolean).join(' · ')}</AppText>
        </ReportSection>
      ) : null}
      <ReportSection Icon={BookOpen} title={t('screens.description')} color={color}>
        <AppText look="body">{report.full_message || report.description}</AppText>
      </ReportSection>
      {portal.showsAll && files.length > 0 ? (
        <ReportSection Icon={Paperclip} title={t('announcement.attachments')} color={colors.textSecondary}>
          {files.map(renderFile)}
        </ReportSection>
      ) : null}
      <ReportAnswer portal={portal} report={report} />
      <View style={styles.facts}>
        {renderFact(User, t('screens.to'), report.recipient)}
        {renderFact(CalendarDays, t('common.date'), report.date)}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  facts: { flexDirection: 'row', gap: 12 },
  fact: { flex: 1 },
});
