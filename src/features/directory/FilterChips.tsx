import { Pressable, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { FontFamily, inkOf, moderateScale, Radius, Spacing, styleFactory, TeacherColors, useTheme } from '@/theme';

type FilterChipsProps = {
  title: string;
  /** Stands first and takes the filter away. */
  allLabel: string;
  choices: { value: string; label: string }[];
  /** The value of the chosen one; none for "all". */
  chosen?: string;
  onChosen: (value?: string) => void;
};

/** What a list can be narrowed to, one chip of which is chosen, below its title. */
export function FilterChips({ title, allLabel, choices, chosen, onChosen }: FilterChipsProps) {
  const styles = createStyles(useTheme().colors);
  return (
    <View style={styles.column}>
      <AppText look="label">{title}</AppText>
      <View role="radiogroup" aria-label={title} style={styles.chips}>
        {[{ value: undefined, label: allLabel }, ...choices].map(({ value, label }) => {
          const isChosen = value === chosen;
          return (
            <Pressable
              key={value ?? ''}
              role="radio"
              aria-checked={isChosen}
              hitSlop={4}
              onPress={() => onChosen(value)}
              style={({ pressed }) => [styles.chip, isChosen && styles.chosenChip, pressed && styles.pressed]}
            >
              <AppText look="label" style={isChosen && styles.chosenLabel}>
                {label}
              </AppText>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

const createStyles = styleFactory((colors) => {
  const ink = inkOf(TeacherColors.headerBackground, colors);
  return {
    column: { gap: 12 },
    chips: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.sm },
    chip: {
      maxWidth: '100%',
      justifyContent: 'center',
      minHeight: moderateScale(38),
      paddingHorizontal: 14,
      paddingVertical: 6,
      borderRadius: Radius.full,
      borderWidth: 1,
      borderColor: colors.borderDark,
    },
    chosenChip: { borderColor: ink, backgroundColor: `${TeacherColors.headerBackground}20` },
    pressed: { opacity: 0.7 },
    chosenLabel: { color: ink, fontFamily: FontFamily.bold },
  };
});
