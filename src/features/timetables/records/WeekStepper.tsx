import CalendarDays from 'lucide-react-native/icons/calendar-days';
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { Touchable } from '@/components/Touchable';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { inkOf, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';

type WeekStepperProps = { title: string; color: string; onStep: (weeks: 1 | -1) => void };

/** The days of a week between the arrows that lead to the one before and the one after. */
export function WeekStepper({ title, color, onStep }: WeekStepperProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const ink = inkOf(color, colors);
  const renderArrow = (weeks: 1 | -1, label: string) => {
    const Arrow = weeks > 0 ? ChevronRight : ChevronLeft;
    return (
      <Touchable
        aria-label={label}
        onPress={() => onStep(weeks)}
        style={[styles.arrow, { backgroundColor: `${color}20` }]}
      >
        <Arrow size={moderateScale(22)} color={ink} />
      </Touchable>
    );
  };
  return (
    <Card style={styles.card}>
      {renderArrow(-1, t('timetable.previousWeek'))}
      <View style={styles.title}>
        <CalendarDays size={moderateScale(18)} color={ink} />
        <AppText look="label" role="heading" style={[styles.text, { color: ink }]}>
          {title}
        </AppText>
      </View>
      {renderArrow(1, t('timetable.nextWeek'))}
    </Card>
  );
}

const createStyles = styleFactory(() => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.sm,
    margin: Spacing.md,
    marginBottom: 0,
    padding: 8,
  },
  arrow: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: Radius.full },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  text: { flexShrink: 1, textAlign: 'center' },
}));
