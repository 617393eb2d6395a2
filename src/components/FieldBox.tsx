import { ActivityIndicator, View } from 'react-native';
import { moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { AppText } from './AppText';
import type { IconDrawing } from './IconDrawing';

export type FieldBoxProps = {
  /** Nothing while it is still to be chosen. */
  value?: string;
  placeholder: string;
  Icon: IconDrawing;
  isOpen?: boolean;
  isWrong: boolean;
  /** There is nothing to choose from yet: a spinner takes the place of the icon. */
  isBusy?: boolean;
};

/** Shows an entry that is chosen, not typed, in the look of a `TextField`. */
export function FieldBox({ value, placeholder, Icon, isOpen = false, isWrong, isBusy = false }: FieldBoxProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <View style={[styles.box, isOpen && styles.open, isWrong && styles.wrong]}>
      <AppText look="label" style={[styles.text, !value && styles.placeholder]}>
        {value || placeholder}
      </AppText>
      {isBusy ? (
        <ActivityIndicator size="small" color={colors.textSecondary} />
      ) : (
        <Icon size={moderateScale(18)} color={colors.textSecondary} />
      )}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.sm,
    minHeight: moderateScale(48),
    paddingHorizontal: moderateScale(14),
    paddingVertical: Spacing.sm,
    borderRadius: Radius.md,
    borderWidth: 1,
    borderColor: colors.inputBorder,
    backgroundColor: colors.inputBackground,
  },
  open: { borderColor: colors.primary },
  wrong: { borderColor: colors.error },
  text: { flex: 1 },
  placeholder: { color: colors.inputPlaceholder },
}));
