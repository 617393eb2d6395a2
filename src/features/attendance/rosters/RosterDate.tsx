import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { FontFamily, FontSize, moderateScale, Radius, styleFactory, useTheme } from '@/theme';

type RosterDateProps = {
  text: string;
  /** The date stands in a box of its own. */
  isPill?: boolean;
  isCentred?: boolean;
};

export function RosterDate({ text, isPill = false, isCentred = false }: RosterDateProps) {
  const styles = createStyles(useTheme().colors);
  return (
    <View style={[styles.place, isPill && styles.pill, isCentred && styles.centred]}>
      <AppText style={styles.text}>{text}</AppText>
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  place: { alignSelf: 'flex-end' },
  pill: {
    paddingHorizontal: moderateScale(16),
    paddingVertical: moderateScale(6),
    borderRadius: Radius.full,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  },
  centred: { alignSelf: 'center' },
  text: { color: colors.textPrimary, fontFamily: FontFamily.medium, fontSize: moderateScale(FontSize.base) },
}));
