import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Spacing, styleFactory, useTheme } from '@/theme';

type FormSectionProps = {
  title: string;
  hint?: string;
  /** What is wrong with the entry, under it. */
  error?: string;
  children: ReactNode;
};

/** A named entry of a form that is no line of text. */
export function FormSection({ title, hint, error, children }: FormSectionProps) {
  const styles = createStyles(useTheme().colors);
  return (
    <View style={styles.section}>
      <AppText look="label">{title}</AppText>
      {hint ? <AppText look="detail">{hint}</AppText> : null}
      {children}
      {error ? (
        <AppText look="detail" aria-live="polite" style={styles.error}>
          {error}
        </AppText>
      ) : null}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  section: { gap: Spacing.sm },
  error: { color: colors.error },
}));
