import type { ReactNode } from 'react';
import { View } from 'react-native';
import { FontFamily, FontSize, moderateScale, styleFactory, useTheme } from '@/theme';
import { AppText } from './AppText';

type FormFieldProps = {
  label?: string;
  isRequired?: boolean;
  /** What is wrong with the entry. */
  error?: string;
  children: ReactNode;
};

/** What the user fills in, between its label and what is wrong with it. */
export function FormField({ label, isRequired = false, error, children }: FormFieldProps) {
  const styles = createStyles(useTheme().colors);
  return (
    <View style={styles.column}>
      {label ? (
        <AppText look="label">
          {label}
          {isRequired ? <AppText style={styles.error}> *</AppText> : null}
        </AppText>
      ) : null}
      {children}
      {error ? (
        <AppText aria-live="polite" style={styles.error}>
          {error}
        </AppText>
      ) : null}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  column: { gap: 6 },
  error: { color: colors.error, fontFamily: FontFamily.regular, fontSize: moderateScale(FontSize.sm) },
}));
