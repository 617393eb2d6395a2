import { type ReactNode, type Ref, useState } from 'react';
import { TextInput, type TextInputProps, View } from 'react-native';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { FormField } from './FormField';

type TextFieldProps = Omit<TextInputProps, 'style'> & {
  ref?: Ref<TextInput>;
  label?: string;
  isRequired?: boolean;
  /** What is wrong with the text, under the field. */
  error?: string;
  /** Stand before and after the text. */
  start?: ReactNode;
  end?: ReactNode;
};

/** A line, or with `multiline` several, that the user fills in. */
export function TextField({ label, isRequired, error, start, end, ...input }: TextFieldProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const [isFocused, setIsFocused] = useState(false);
  return (
    <FormField label={label} isRequired={isRequired} error={error}>
      <View style={[styles.field, isFocused && styles.focused, !!error && styles.wrong]}>
        {start}
        <TextInput
          aria-label={label}
          placeholderTextColor={colors.inputPlaceholder}
          {...input}
          onFocus={(event) => {
            setIsFocused(true);
            input.onFocus?.(event);
          }}
          onBlur={(event) => {
            setIsFocused(false);
            input.onBlur?.(event);
          }}
          style={[styles.input, input.multiline && styles.lines]}
        />
        {end}
      </View>
    </FormField>
  );
}

const createStyles = styleFactory((colors) => ({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.sm,
    paddingHorizontal: moderateScale(14),
    borderRadius: Radius.md,
    borderWidth: 1,
    borderColor: colors.inputBorder,
    backgroundColor: colors.inputBackground,
  },
  focused: { borderColor: colors.primary },
  wrong: { borderColor: colors.error },
  input: {
    flex: 1,
    minWidth: 0,
    // The row shows the focus.
    outlineStyle: 'solid',
    outlineWidth: 0,
    minHeight: moderateScale(46),
    paddingVertical: Spacing.sm,
    color: colors.textPrimary,
    fontFamily: FontFamily.regular,
    fontSize: moderateScale(FontSize.base),
  },
  lines: { minHeight: moderateScale(96), textAlignVertical: 'top' },
}));
