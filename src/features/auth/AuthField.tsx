import { type ReactNode, type Ref, useState } from 'react';
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { AppText } from '@/components/AppText';
import type { IconDrawing } from '@/components/IconDrawing';
import { AuthColors, FontFamily, FontSize, GuardianColors, moderateScale, Radius } from '@/theme';
import { useLocaleTypography } from '@/theme/localeText';
import { TOUCH_SIZE } from './authLook';
import { authText } from './authText';

export type AuthFieldProps = TextInputProps & {
  ref?: Ref<TextInput>;
  label: string;
  icon: IconDrawing;
  /** What is wrong with the text, under the field. */
  error?: string;
  /** The text would be accepted: the icon says so. */
  isValid?: boolean;
  /** Stands at the end of the field. */
  end?: ReactNode;
};

export function AuthField({ label, icon: Icon, error, isValid, end, ...input }: AuthFieldProps) {
  const [isFocused, setIsFocused] = useState(false);
  const { isMyanmar } = useLocaleTypography();
  const plainColor = isValid ? AuthColors.inputIconSuccess : AuthColors.inputIconDefault;
  return (
    <View>
      <AppText style={[authText.label, styles.label]}>{label}</AppText>
      <View style={[styles.row, isFocused && styles.focused]}>
        <View style={styles.icon}>
          <Icon size={moderateScale(18)} color={error ? AuthColors.inputIconError : plainColor} />
        </View>
        <TextInput
          aria-label={label}
          placeholder={label}
          placeholderTextColor={AuthColors.inputPlaceholder}
          autoCapitalize="none"
          autoCorrect={false}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          {...input}
          style={[styles.input, isMyanmar && !input.value && styles.emptyInput]}
        />
        {end}
      </View>
      <AppText aria-live="polite" style={[authText.error, styles.error]}>
        {error}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  label: { marginBottom: moderateScale(4) },
  row: {
    height: TOUCH_SIZE,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: Radius.md,
    borderWidth: 2,
    borderColor: AuthColors.inputBackground,
    backgroundColor: AuthColors.inputBackground,
  },
  focused: { borderColor: AuthColors.primaryButton },
  icon: { width: TOUCH_SIZE, alignItems: 'center' },
  input: {
    flex: 1,
    minWidth: 0,
    height: TOUCH_SIZE,
    padding: 0,
    // The row shows the focus.
    outlineStyle: 'solid',
    outlineWidth: 0,
    // Darker than the placeholder, so that what was typed stands out from it.
    color: GuardianColors.loginText,
    fontFamily: FontFamily.robotoCondensed.regular,
    fontSize: moderateScale(FontSize.md),
  },
  // Myanmar placeholders are long, and a field cuts what does not fit.
  emptyInput: { fontSize: moderateScale(FontSize.sm) },
  // Room for one line is always there, so that the form does not jump when something is wrong.
  error: { minHeight: moderateScale(28), paddingTop: 2 },
});
