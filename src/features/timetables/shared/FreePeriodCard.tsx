import Clock from 'lucide-react-native/icons/clock';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTheme } from '@/theme';
import { minutesBetween } from './slotStatus';
import { TimelineCard } from './TimelineCard';

export type FreePeriodCardProps = {
  variant: 'free' | 'break';
  startTime: string;
  endTime: string;
  /** In place of "Free Period" or "Break Time". */
  title?: string;
  note?: string;
  /** "#RRGGBB", in place of the variant's own colour. */
  accentColor?: string;
};

const VARIANTS = {
  free: { color: '#00A896', paleColor: '#E6F7F5', titleKey: 'timetable.freePeriod', badgeKey: 'timetable.free' },
  break: { color: '#F59E0B', paleColor: '#FEF3C7', titleKey: 'timetable.breakTime', badgeKey: 'timetable.break' },
};

/** A break, or a lesson's time without a lesson. */
export function FreePeriodCard({ variant, startTime, endTime, title, note, accentColor }: FreePeriodCardProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const { color, paleColor, titleKey, badgeKey } = VARIANTS[variant];
  return (
    <TimelineCard
      color={accentColor ?? color}
      paleColor={colors.isDark ? colors.backgroundTertiary : paleColor}
      Icon={Clock}
      title={title || t(titleKey)}
      details={[`${startTime} - ${endTime} • ${minutesBetween(startTime, endTime)} mins`, note]}
      badge={t(badgeKey)}
    />
  );
}
