import { type StyleProp, View, type ViewStyle } from 'react-native';
import { FontFamily, FontSize, inkOf, moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import { AppText } from './AppText';
import type { IconDrawing } from './IconDrawing';

type StatusPillProps = {
  label: string;
  color: string;
  /** A light tint of the colour by default. */
  backgroundColor?: string;
  Icon?: IconDrawing;
  style?: StyleProp<ViewStyle>;
};

/** Says in a word how something stands. */
export function StatusPill({ label, color, backgroundColor = `${color}1F`, Icon, style }: StatusPillProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const ink = inkOf(color, colors);
  return (
    <View style={[styles.pill, { backgroundColor }, style]}>
      {Icon ? <Icon size={moderateScale(14)} color={ink} /> : null}
      <AppText style={[styles.label, { color: ink }]}>{label}</AppText>
    </View>
  );
}

const createStyles = styleFactory(() => ({
  pill: {
    flexShrink: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: Radius.full,
  },
  label: { flexShrink: 1, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.sm) },
}));
