import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';
import { moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { Touchable } from './Touchable';

type CardProps = Omit<ViewProps, 'style'> & {
  children?: ReactNode;
  /** Makes the whole card a button. */
  onPress?: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The bordered surface on which a screen's records and figures stand. */
export function Card({ onPress, disabled, style, ...props }: CardProps) {
  const styles = createStyles(useTheme().colors);
  if (!onPress) return <View {...props} style={[styles.card, style]} />;
  return <Touchable {...props} disabled={disabled} onPress={onPress} style={[styles.card, style]} />;
}

const createStyles = styleFactory((colors) => ({
  card: {
    padding: moderateScale(Spacing.md),
    borderRadius: Radius.lg,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  },
}));
