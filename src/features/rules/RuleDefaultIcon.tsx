import ScrollText from 'lucide-react-native/icons/scroll-text';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { inkOn, moderateScale, Radius } from '@/theme';

export const DEFAULT_RULE_ICON_BG = '#14B8A6';

type RuleDefaultIconProps = { backgroundColor: string; size?: number; style?: StyleProp<ViewStyle> };

/** Stands for a category, in the colour that the school has given it. */
export function RuleDefaultIcon({ backgroundColor, size = 22, style }: RuleDefaultIconProps) {
  const surface = /^#[0-9a-f]{6}$/i.exec(backgroundColor)?.[0] ?? DEFAULT_RULE_ICON_BG;
  return (
    <View style={[styles.box, { backgroundColor: surface }, style]}>
      <ScrollText size={moderateScale(size)} color={inkOn(surface)} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    width: moderateScale(44),
    height: moderateScale(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.medium,
  },
});
