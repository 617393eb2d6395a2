import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { FontFamily, FontSize, inkOf, moderateScale, Radius, styleFactory, useTheme } from '@/theme';

/** The first letter of a leave's type in a tinted square. */
export function TypeLetter({ type, color }: { type: string; color: string }) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <View style={[styles.box, { backgroundColor: `${color}1F` }]}>
      <AppText style={[styles.letter, { color: inkOf(color, colors) }]}>{[...type][0]?.toUpperCase()}</AppText>
    </View>
  );
}

const createStyles = styleFactory(() => ({
  box: {
    width: moderateScale(48),
    height: moderateScale(48),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.md,
  },
  letter: { fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.xl) },
}));
