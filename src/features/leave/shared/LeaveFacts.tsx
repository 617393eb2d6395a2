import CalendarDays from 'lucide-react-native/icons/calendar-days';
import Clock from 'lucide-react-native/icons/clock';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import type { OpenAttachment } from '@/components/attachments/DetailSheet';
import type { IconDrawing } from '@/components/IconDrawing';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { inkOf, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { AttachmentRows } from './AttachmentRows';
import { LeaveDateRangeDisplay } from './LeaveDateRangeDisplay';
import { LeaveWords } from './LeaveWords';
import type { LeaveAttachment } from './leaveAttachments';

type LeaveFactsProps = {
  color: string;
  reason: string;
  remark?: string | null;
  duration: string;
  submitted: string;
  startDate: string;
  endDate: string;
  attachments?: LeaveAttachment[];
  onOpenAttachment: OpenAttachment;
  /** What became of the request: labels with their texts. */
  decision: readonly (readonly [label: string, text: string])[];
};

/** All about a request: why, how long, with which papers, and what was decided. */
export function LeaveFacts({ color, onOpenAttachment, attachments, decision, ...request }: LeaveFactsProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const ink = inkOf(color, colors);
  const tint = { backgroundColor: `${color}1F` };

  const renderFact = (Icon: IconDrawing, label: string, value: string) => (
    <View style={[styles.fact, tint]} accessible>
      <Icon size={moderateScale(18)} color={ink} />
      <AppText look="detail">{label}</AppText>
      <AppText look="label" style={[styles.centred, { color: ink }]}>
        {value}
      </AppText>
    </View>
  );
  return (
    <>
      <LeaveWords reason={request.reason} remark={request.remark} />
      <View style={styles.facts}>
        {renderFact(CalendarDays, t('leave.duration'), request.duration)}
        {renderFact(Clock, t('leave.submitted'), request.submitted)}
      </View>
      <LeaveDateRangeDisplay startDate={request.startDate} endDate={request.endDate} />
      <AttachmentRows attachments={attachments} onOpen={onOpenAttachment} />
      {decision.length > 0 ? (
        <View style={[styles.decision, tint]}>
          {decision.map(([label, text]) => (
            <View key={label} style={styles.row} accessible>
              <AppText look="body" style={{ color: ink }}>
                {label}
              </AppText>
              <AppText look="label" style={[styles.value, { color: ink }]}>
                {text}
              </AppText>
            </View>
          ))}
        </View>
      ) : null}
    </>
  );
}

const createStyles = styleFactory(() => ({
  facts: { flexDirection: 'row', gap: 12 },
  fact: { flex: 1, alignItems: 'center', gap: 2, padding: 12, borderRadius: Radius.md },
  centred: { textAlign: 'center' },
  decision: { gap: Spacing.sm, padding: 12, borderRadius: Radius.md },
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: Spacing.sm },
  value: { flexShrink: 1 },
}));
