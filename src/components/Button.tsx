import { ActivityIndicator, Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { FontFamily, FontSize, inkOf, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { AppText } from './AppText';
import type { IconDrawing } from './IconDrawing';

type ButtonProps = {
  label: string;
  /** Read out in place of the label. */
  description?: string;
  onPress: () => void;
  /** "outlined" stands beside a filled button, as its quieter alternative. */
  variant?: 'filled' | 'outlined';
  /** The theme's own blue by default. */
  color?: string;
  Icon?: IconDrawing;
  /** What the button has begun is still on its way: a spinner takes the place of the label, so that nothing moves. */
  isBusy?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

export function Button({ variant = 'filled', color, Icon, isBusy = false, ...props }: ButtonProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const isOutlined = variant === 'outlined';
  const isOff = !!props.disabled && !isBusy;
  const mainColor = color ?? colors.primaryDark;
  const outlinedTextColor = color ? inkOf(color, colors) : colors.textPrimary;
  const textColor = isOff ? colors.textMuted : isOutlined ? outlinedTextColor : colors.white;
  return (
    <Pressable
      role="button"
      aria-label={props.description ?? props.label}
      aria-busy={isBusy}
      disabled={props.disabled || isBusy}
      onPress={props.onPress}
      style={({ pressed }) => [
        styles.button,
        isOutlined
          ? { borderColor: color ?? colors.borderDark }
          : { borderColor: mainColor, backgroundColor: mainColor },
        isOff && styles.off,
        (isBusy || pressed) && styles.dimmed,
        props.style,
      ]}
    >
      {isBusy ? <ActivityIndicator size="small" color={textColor} style={StyleSheet.absoluteFill} /> : null}
      {Icon ? <Icon size={moderateScale(18)} color={isBusy ? 'transparent' : textColor} /> : null}
      <AppText style={[styles.label, { color: textColor }, isBusy && styles.hidden]}>{props.label}</AppText>
    </Pressable>
  );
}

const createStyles = styleFactory((colors) => ({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Spacing.sm,
    minHeight: moderateScale(46),
    paddingVertical: Spacing.sm,
    paddingHorizontal: Spacing.md,
    borderRadius: Radius.md,
    borderWidth: 1,
  },
  off: { borderColor: colors.neutral200, backgroundColor: colors.neutral200 },
  dimmed: { opacity: 0.75 },
  label: { flexShrink: 1, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.base), textAlign: 'center' },
  hidden: { opacity: 0 },
}));
