import { ActivityIndicator } from 'react-native';
import { Touchable } from '@/components/Touchable';
import { moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { AppText } from './AppText';
import type { IconDrawing } from './IconDrawing';

type FieldButtonProps = {
  label: string;
  Icon: IconDrawing;
  /** Nothing while it is still to be chosen. */
  value?: string;
  /** Otherwise the label stands in for it. */
  placeholder?: string;
  isOpen: boolean;
  isWrong: boolean;
  /** There is nothing to choose from yet: a spinner takes the place of the icon. */
  isBusy?: boolean;
  onPress: () => void;
};

/** A field that opens what there is to choose from. */
export function FieldButton({ label, Icon, value, placeholder = '', isOpen, isWrong, ...props }: FieldButtonProps) {
  const { isBusy = false, onPress } = props;
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <Touchable
      aria-label={[label, value || placeholder].filter(Boolean).join(': ')}
      aria-expanded={isOpen}
      aria-busy={isBusy}
      disabled={isBusy}
      onPress={onPress}
      style={[styles.field, isOpen && styles.open, isWrong && styles.wrong]}
    >
      <AppText look="label" style={[styles.text, !value && styles.placeholder]}>
        {value || placeholder || label}
      </AppText>
      {isBusy ? (
        <ActivityIndicator size="small" color={colors.textSecondary} />
      ) : (
        <Icon size={moderateScale(18)} color={colors.textSecondary} />
      )}
    </Touchable>
  );
}

const createStyles = styleFactory((colors) => ({
  field: {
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
