import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { FontFamily, FontSize, inkOf, moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import { solidAccent, tintOf } from './accents';

type GradePillProps = {
  letter: string;
  color: string;
  /** White on the colour, in place of the colour on its own tint. */
  isFilled?: boolean;
  /** Without a letter only a small dash stands in its place. */
  isBareWhenEmpty?: boolean;
};

export function GradePill({ letter, color, isFilled = false, isBareWhenEmpty = false }: GradePillProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  if (!letter && isBareWhenEmpty) return <AppText style={[styles.pill, styles.dash]}>–</AppText>;
  return (
    <View style={[styles.pill, { backgroundColor: isFilled ? solidAccent(color, '') : tintOf(color, '22') }]}>
      <AppText style={[styles.letter, { color: isFilled ? colors.white : inkOf(tintOf(color), colors) }]}>
        {letter || '—'}
      </AppText>
    </View>
  );
}

const createStyles = styleFactory(() => ({
  pill: {
    width: moderateScale(44),
    alignItems: 'center',
    paddingVertical: 5,
    borderRadius: Radius.sm,
  },
  letter: { fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.sm) },
  dash: { color: '#9CA3AF', textAlign: 'center' },
}));
