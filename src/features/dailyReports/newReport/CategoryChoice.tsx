import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Touchable } from '@/components/Touchable';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, inkOf, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import type { DailyReportCategory } from '../dailyReportTypes';
import { lookOfCategory, REPORT_CATEGORIES } from '../reportLooks';

type CategoryChoiceProps = { chosen?: DailyReportCategory; onToggled: (category: DailyReportCategory) => void };

/** The kinds of report, one of them to be chosen. */
export function CategoryChoice({ chosen, onToggled }: CategoryChoiceProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <View role="radiogroup" style={styles.chips}>
      {REPORT_CATEGORIES.map(({ value }) => {
        const { label, icon, color, backgroundColor } = lookOfCategory(value, colors, t);
        const isChosen = value === chosen;
        const ink = inkOf(color, colors);
        return (
          <Touchable
            key={value}
            role="radio"
            aria-label={label}
            aria-checked={isChosen}
            onPress={() => onToggled(value)}
            style={[styles.chip, isChosen && { borderColor: ink, backgroundColor }]}
          >
            <AppText look="label" style={[styles.mark, isChosen && { color: ink }]}>
              {isChosen ? '✓' : icon}
            </AppText>
            <AppText look="label" style={isChosen && [styles.chosen, { color: ink }]}>
              {label}
            </AppText>
          </Touchable>
        );
      })}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.sm },
  chip: {
    minHeight: moderateScale(44),
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: moderateScale(14),
    borderRadius: Radius.full,
    borderWidth: 1,
    borderColor: colors.inputBorder,
    backgroundColor: colors.inputBackground,
  },
  // As wide with the one mark as with the other: the chips beside it stay where they are.
  mark: { width: moderateScale(20), textAlign: 'center' },
  chosen: { fontFamily: FontFamily.bold },
}));
