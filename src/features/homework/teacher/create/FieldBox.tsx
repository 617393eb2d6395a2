import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';

type FieldBoxProps = {
  /** What was chosen, if anything. */
  text?: string;
  placeholder: string;
  isWrong: boolean;
  /** Stand before and after the text. */
  start?: ReactNode;
  end?: ReactNode;
};

/** Shows an entry that is chosen, not typed, in the look of a `TextField`. */
export function FieldBox({ text, placeholder, isWrong, start, end }: FieldBoxProps) {
  const styles = createStyles(useTheme().colors);
  return (
    <View style={[styles.box, isWrong && styles.wrong]}>
      {start}
      <AppText style={[styles.text, !text && styles.placeholder]}>{text || placeholder}</AppText>
      {end}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.sm,
    minHeight: moderateScale(48),
    paddingVertical: Spacing.sm,
    paddingHorizontal: moderateScale(14),
    borderRadius: Radius.md,
    borderWidth: 1,
    borderColor: colors.inputBorder,
    backgroundColor: colors.inputBackground,
  },
  wrong: { borderColor: colors.error },
  text: { flex: 1, color: colors.textPrimary, fontFamily: FontFamily.regular, fontSize: moderateScale(FontSize.base) },
  placeholder: { color: colors.inputPlaceholder },
}));
