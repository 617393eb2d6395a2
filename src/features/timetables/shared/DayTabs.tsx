import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Touchable } from '@/components/Touchable';
import { inkOnPale } from '@/features/classes/shared/classColors';
import { fittingLine } from '@/platform/fittingLine';
import { FontFamily, moderateScale, Radius, styleFactory, useTheme } from '@/theme';

type DayTabsProps<Day extends string> = {
  days: { key: Day; label: string }[];
  activeDay: Day | undefined;
  onDayPress: (day: Day) => void;
  /** "#RRGGBB" */
  color: string;
  /** Marked with a dot while another day is shown. */
  today?: Day;
};

/** The days of a week, side by side: even seven of them fit a small phone. */
export function DayTabs<Day extends string>({ days, activeDay, onDayPress, color, today }: DayTabsProps<Day>) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  // As in Myanmar, where seven of them have to fit.
  const hasLongNames = days.some(({ label }) => label.length > 4);
  return (
    <View style={styles.row} role="tablist">
      {days.map(({ key, label }, index) => {
        const isActive = key === activeDay;
        return (
          <Touchable
            // biome-ignore lint/suspicious/noArrayIndexKey: servers may send one day twice.
            key={index}
            role="tab"
            aria-label={label}
            aria-selected={isActive}
            onPress={() => onDayPress(key)}
            style={[styles.tab, isActive && { backgroundColor: inkOnPale(color) }]}
          >
            <AppText
              {...fittingLine}
              style={[styles.label, hasLongNames && styles.longLabel, isActive && styles.activeLabel]}
            >
              {label}
            </AppText>
            {key === today && !isActive ? <View style={[styles.dot, { backgroundColor: color }]} /> : null}
          </Touchable>
        );
      })}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  row: {
    flexDirection: 'row',
    padding: 4,
    borderRadius: Radius.md,
    backgroundColor: colors.isDark ? colors.surfaceSecondary : colors.backgroundTertiary,
  },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', minHeight: 44, borderRadius: Radius.sm },
  label: {
    maxWidth: '100%',
    color: colors.textSecondary,
    fontFamily: FontFamily.medium,
    fontSize: moderateScale(13),
    textAlign: 'center',
  },
  longLabel: { fontSize: moderateScale(11) },
  activeLabel: { color: colors.white, fontFamily: FontFamily.bold, fontWeight: '700' },
  dot: { position: 'absolute', bottom: 5, width: 5, height: 5, borderRadius: Radius.full },
}));
