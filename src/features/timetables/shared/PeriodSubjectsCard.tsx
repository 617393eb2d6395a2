import Clock from 'lucide-react-native/icons/clock';
import GraduationCap from 'lucide-react-native/icons/graduation-cap';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Radius, styleFactory, useTheme } from '@/theme';
import type { SlotStatus } from './slotStatus';
import { TimelineCard } from './TimelineCard';
import { joinFilled } from './texts';

type TaughtSubject = { name: string; teacher?: string };

export type PeriodSubjectsCardProps = {
  title: string;
  /** Where and when. */
  metaLine: string;
  /** What is different today. */
  footerLine?: string;
  status: SlotStatus;
  subjects: TaughtSubject[];
  /** "#RRGGBB", in place of the status's own colour. */
  accentColor?: string;
  showStatus?: boolean;
  /** Makes the card a button, unless it has no subjects. */
  onPress?: () => void;
  disabled?: boolean;
};

const STATUS_COLORS = { completed: '#6FADB5', ongoing: '#22C55E', upcoming: '#9CA3AF' };

/** A lesson with its subjects. */
export function PeriodSubjectsCard(props: PeriodSubjectsCardProps) {
  const { title, metaLine, footerLine, status, subjects, accentColor, showStatus = true, onPress, disabled } = props;
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const color = accentColor ?? STATUS_COLORS[status];
  const isButton = onPress && !disabled && subjects.length > 0;

  const renderSubject = ({ name, teacher }: TaughtSubject, index: number) => (
    <View key={index} style={styles.subject}>
      <View style={[styles.bullet, { backgroundColor: color }]} />
      <View style={styles.texts}>
        <AppText look="label">{name}</AppText>
        {teacher ? <AppText look="detail">{teacher}</AppText> : null}
      </View>
    </View>
  );
  return (
    <TimelineCard
      {...(isButton && { onPress, 'aria-label': joinFilled([title, metaLine], ', ') })}
      color={color}
      paleColor={colors.isDark ? 'rgba(255,255,255,0.08)' : `${color}18`}
      Icon={status === 'ongoing' ? GraduationCap : Clock}
      hasBegun={status !== 'upcoming'}
      title={title}
      details={[metaLine, footerLine]}
      badge={showStatus ? t(`classes.${status}`) : undefined}
    >
      {subjects.length > 0 ? (
        subjects.map(renderSubject)
      ) : (
        <View style={styles.faded}>{renderSubject({ name: t('teacher.todayClassNoSubjects') }, 0)}</View>
      )}
    </TimelineCard>
  );
}

const createStyles = styleFactory(() => ({
  subject: { flexDirection: 'row', gap: 10 },
  bullet: { width: 6, height: 6, marginTop: 7, borderRadius: Radius.full },
  texts: { flex: 1, gap: 2 },
  faded: { opacity: 0.6 },
}));
